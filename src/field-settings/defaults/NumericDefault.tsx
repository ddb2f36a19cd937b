/*
 * Edits a numeric default as text. The current settings, completed with a precision and a rule for
 * negative numbers, decide how the value is written. `useDefaultValue` holds the value and its
 * error, and `useNumberText` stands between that value and the input: typing goes through `take`
 * to `setValue`, and leaving the input calls `release`. Focus switches between plain and formatted
 * writing.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { getFormattedDecimalValue } from '@/fields/decimals';
import { getNumberSettings } from '@/fields/getNumberSettings';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { TextInput } from '@/ui/inputs/TextInput';
import { useNumberText } from '@/ui/inputs/useNumberText';
import { isValidNumber } from '@/utils/validators';
import { useFieldHook } from '../useFieldHook';
import { DefaultEditor } from './DefaultEditor';
import { useCurrentSettings, useDefaultValue, useRevalidation } from './useDefaultValue';

type Props = {
  label: string;
  placeholder: string;
  testID: string;
  /** The number of decimals while a new field does not say. */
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
  const { fieldType } = useFieldHook();
  // These defaults replace only undefined, so a stored precision of 0 or an `allow_negative` of
  // false is kept. Both go back into `params` below, because `getNumberSettings` needs the
  // completed values.
  const {
    precision = standardPrecision,
    allow_negative: allowsNegative = true,
    ...params
  } = useCurrentSettings();
  const settings = getNumberSettings({
    field_type: fieldType.name,
    params: { ...params, precision, allow_negative: allowsNegative },
  });
  const [isFocused, setIsFocused] = useState(false);
  // Empty text is accepted before any other check. Otherwise a field with a minimum of 1 could not
  // go without a default, since Number('') is 0. `validate` sees only texts that are valid
  // numbers.
  const [value, setValue, error] = useDefaultValue<string | number>('', (number) => {
    if (plainText(number) === '') return true;
    return isValidNumber(number) ? (validate?.(String(number)) ?? true) : t('validation-errors.not-number');
  });
  // Spread, so that the hook gets the limits themselves and not an array that callers build anew
  // on each render.
  useRevalidation(...limits);

  // With a `maxLength` of 5, "12345" just fits; a thousand separator would make it six characters.
  const write = (number: unknown) =>
    getFormattedDecimalValue(plainText(number), {
      decimalScale: settings.decimals,
      allowNegative: allowsNegative,
      // A counter below the input counts what is stored.
      thousandSeparator: maxLength === undefined,
    });
  const { text, take, release } = useNumberText(value, settings, { write: isFocused ? plainText : write });
  return (
    <DefaultEditor label={label}>
      <TextInput
        testID={testID}
        accessibilityLabel={label}
        placeholder={placeholder}
        keyboardType="numbers-and-punctuation"
        autoCapitalize="none"
        value={text}
        onChangeText={(typed) => setValue(take(typed))}
        setIsFocused={setIsFocused}
        onBlur={() => {
          // Skipped while there is an error, so that the typed text the message refers to is not
          // given up.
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
