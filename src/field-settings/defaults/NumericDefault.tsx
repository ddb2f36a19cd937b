import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { acceptNumberText } from '@/fields/acceptNumberText';
import { getFormattedDecimalValue } from '@/fields/decimals';
import { withDecimalPoint } from '@/fields/withDecimalPoint';
import { useTranslation } from '@/i18n/useTranslation';
import { TextInput } from '@/ui/inputs/TextInput';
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

  const change = (text: string) => {
    // What is pasted may contain separators and too many decimals.
    const pasted = () =>
      getFormattedDecimalValue(withDecimalPoint(text).replaceAll(/[^\d.,-]/g, ''), {
        ...shape,
        isOnChange: true,
        maxLength: 16,
      });
    setValue(acceptNumberText(text, shape) ?? pasted());
  };
  return (
    <DefaultEditor label={label}>
      <TextInput
        testID={testID}
        accessibilityLabel={label}
        placeholder={placeholder}
        keyboardType="numbers-and-punctuation"
        autoCapitalize="none"
        value={
          isFocused ? String(value) : getFormattedDecimalValue(value, { ...shape, thousandSeparator: true })
        }
        onChangeText={change}
        setIsFocused={setIsFocused}
        onBlur={() => {
          if (String(value).endsWith('.')) setValue(String(value).slice(0, -1));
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
