import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { NumberSettings } from '@/fields/readNumber';
import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';
import { CounterButtons } from './CounterButtons';
import { TextInput, type TextInputProps } from './TextInput';
import { useNumberText } from './useNumberText';

type Props = Omit<TextInputProps, 'value' | 'rightComponent'> & {
  value?: string;
  /** Receives the digits, or `NO_NUMBER` for a text that is none. */
  onChangeText?: (digits: string) => void;
  isCounterButtons?: boolean;
  /** Shown at the right edge when there are no plus and minus buttons. */
  component?: ReactNode;
  label?: string;
  settings?: NumberSettings;
};

const useStyles = makeStyles(({ colors }) => ({
  field: { width: '100%' },
  label: { textTransform: 'uppercase', color: colors.texts.mediumGray },
}));

const wholeNumbers: NumberSettings = { decimals: 0 };

/** A field for a number: without `settings` a whole one from 0 on. */
export function NumberInput({
  value = '',
  onChangeText,
  isCounterButtons = false,
  component,
  label,
  settings = wholeNumbers,
  hasUnderline = false,
  isError = false,
  errorText,
  ...props
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { text, isUnreadable, take, release } = useNumberText(value, settings);
  const change = (typed: string) => onChangeText?.(take(typed));
  return (
    <View style={styles.field}>
      {label ? <SmallFont style={styles.label}>{label}</SmallFont> : null}
      <TextInput
        testID="number-input"
        keyboardType="number-pad"
        accessibilityLabel={label}
        {...props}
        value={text}
        onChangeText={change}
        onBlur={(event) => {
          release();
          props.onBlur?.(event);
        }}
        hasUnderline={hasUnderline}
        isError={isError || isUnreadable}
        errorText={isUnreadable ? t('validation-errors.not-number') : errorText}
        rightComponent={isCounterButtons ? <CounterButtons value={value} handleChange={change} /> : component}
      />
    </View>
  );
}
