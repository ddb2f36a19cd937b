import type { ReactNode } from 'react';
import { View } from 'react-native';
import { acceptNumberText } from '@/fields/acceptNumberText';
import { readFieldNumber } from '@/fields/readFieldNumber';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';
import { CounterButtons } from './CounterButtons';
import { TextInput, type TextInputProps } from './TextInput';
import { useTypedText } from './useTypedText';

type Props = Omit<TextInputProps, 'value' | 'rightComponent'> & {
  value?: string;
  isCounterButtons?: boolean;
  /** Shown at the right edge when there are no plus and minus buttons. */
  component?: ReactNode;
  label?: string;
};

const useStyles = makeStyles(({ colors }) => ({
  field: { width: '100%' },
  label: { textTransform: 'uppercase', color: colors.texts.mediumGray },
}));

const write = (value: string) => value;

/** A field for whole numbers from 0 on. It refuses keys that cannot be part of one. */
export function NumberInput({
  value = '',
  onChangeText,
  isCounterButtons = false,
  component,
  label,
  hasUnderline = false,
  ...props
}: Props) {
  const styles = useStyles();
  const { text, hold, release } = useTypedText(value, write);
  const change = (typed: string) => {
    const accepted = acceptNumberText(typed, {});
    if (accepted === undefined) return;
    const digits = readFieldNumber(accepted, {}) ?? '';
    hold(accepted, digits);
    onChangeText?.(digits);
  };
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
        rightComponent={isCounterButtons ? <CounterButtons value={value} handleChange={change} /> : component}
      />
    </View>
  );
}
