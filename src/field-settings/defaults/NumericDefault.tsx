import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { acceptNumberText, type NumberShape } from '@/fields/acceptNumberText';
import { getFormattedDecimalValue } from '@/fields/decimals';
import { readAnyNumber, readFieldNumber } from '@/fields/readFieldNumber';
import { useTranslation } from '@/i18n/useTranslation';
import { TextInput } from '@/ui/inputs/TextInput';
import { useTypedText } from '@/ui/inputs/useTypedText';
import { isValidNumber } from '@/utils/validators';
import { DefaultEditor } from './DefaultEditor';
import { useCurrentSettings, useDefaultValue, useRevalidation } from './useDefaultValue';

type Props = {
  label: string;
  placeholder: string;
  testID: string;
  /** The number of decimals while the field does not say. */
  standardPrecision?: number;
  sign?: ReactNode;
  unit?: ReactNode;
  maxLength?: number;
  /** Returns the error message of a number, or true. */
  validate?: (text: string) => string | boolean;
  /** What `validate` depends on. */
  limits?: readonly [unknown, unknown];
};

/** A pasted number may have too many decimals, which a key cannot add. */
function cutPasted(typed: string, before: string, shape: NumberShape): string | undefined {
  if (typed.length <= before.length + 1) return undefined;
  const number = readAnyNumber(typed, shape.decimalScale);
  return number ? getFormattedDecimalValue(number, { ...shape, isOnChange: true, maxLength: 16 }) : undefined;
}

/** The default value of all types whose value is a number: a text, so that no digit is lost. */
export const NumericDefault = observer(function NumericDefault({
  label,
  placeholder,
  testID,
  standardPrecision = 2,
  sign,
  unit,
  maxLength,
  validate,
  limits = [null, null],
}: Props) {
  const { t } = useTranslation();
  const { precision, allow_negative: allowsNegative } = useCurrentSettings();
  const shape = { decimalScale: precision ?? standardPrecision, allowNegative: allowsNegative !== false };
  const [isFocused, setIsFocused] = useState(false);
  const [value, setValue, error] = useDefaultValue<string | number>('', (number) => {
    if (number === '') return true;
    return isValidNumber(number) ? (validate?.(String(number)) ?? true) : t('validation-errors.not-number');
  });
  useRevalidation(...limits);

  const { text, hold, release } = useTypedText(value, (number) =>
    isFocused
      ? String(number)
      : // A counter below the input counts what is stored.
        getFormattedDecimalValue(number, { ...shape, thousandSeparator: maxLength === undefined }),
  );
  const change = (typed: string) => {
    const accepted = acceptNumberText(typed, shape) ?? cutPasted(typed, text, shape);
    if (accepted === undefined) return;
    // A text that is no number stays, with its error.
    const number = readFieldNumber(accepted, shape);
    const read = number === undefined ? accepted : (number ?? '');
    hold(accepted, read);
    setValue(read);
  };
  return (
    <DefaultEditor label={label}>
      <TextInput
        testID={testID}
        accessibilityLabel={label}
        placeholder={placeholder}
        keyboardType="numbers-and-punctuation"
        autoCapitalize="none"
        value={text}
        onChangeText={change}
        setIsFocused={setIsFocused}
        onBlur={() => {
          if (error === undefined) release();
        }}
        maxLength={maxLength}
        leftComponent={sign}
        rightComponent={unit}
        isError={error !== undefined}
        errorText={error}
      />
    </DefaultEditor>
  );
});
