import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';
import { CounterButtons } from './CounterButtons';
import { TextInput, type TextInputProps } from './TextInput';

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

/** A field for whole numbers: it strips everything but digits. */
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
  const changeDigits = (text: string) => onChangeText?.(text.replace(/[^0-9]/g, ''));
  return (
    <View style={styles.field}>
      {label ? <SmallFont style={styles.label}>{label}</SmallFont> : null}
      <TextInput
        testID="number-input"
        keyboardType="number-pad"
        accessibilityLabel={label}
        {...props}
        value={value}
        onChangeText={changeDigits}
        hasUnderline={hasUnderline}
        rightComponent={
          isCounterButtons ? <CounterButtons value={value} handleChange={changeDigits} /> : component
        }
      />
    </View>
  );
}
