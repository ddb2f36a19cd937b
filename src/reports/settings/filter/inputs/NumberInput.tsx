/*
 * Turns a typed number into the text that a condition stores, and back. `NumberInput` gathers the
 * settings, `NumberCondition` lets `useNumberText` interpret the typing, and `ParsedInput` shows
 * the text with its error.
 */
import { getNumberSettings } from '@/fields/getNumberSettings';
import type { NumberSettings } from '@/fields/readNumber';
import { useTranslation } from '@/i18n/useTranslation';
import { getResultField } from '@/model/fields/nestedFields';
import { useNumberText } from '@/ui/inputs/useNumberText';
import { isValidNumber } from '@/utils/validators';
import { ParsedInput } from './ParsedInput';
import type { ValueInputProps } from './ValueInputProps';

/** A number as text, stored with a decimal point. */
export function NumberInput({ field, comparison, value, onChange }: ValueInputProps) {
  const { t } = useTranslation();
  // Negative numbers and further decimals are allowed whatever the field's own settings say. The
  // key below remounts the input when the field or comparison changes, so that typed text is not
  // carried over to another condition.
  const settings = getNumberSettings(getResultField(field));
  return (
    <NumberCondition
      key={`${field.slug} ${comparison}`}
      value={value}
      onChange={onChange}
      settings={{ ...settings, allowsNegative: true, allowsMoreDecimals: true }}
      placeholder={t('field-types.number-slider.placeholder')}
    />
  );
}

type Props = Pick<ValueInputProps, 'value' | 'onChange'> & { settings: NumberSettings; placeholder: string };

export function NumberCondition({ value, onChange, settings, placeholder }: Props) {
  const { t } = useTranslation();
  // An unreadable text is taken as `''`, which `|| null` turns into no value; the text `0` is not
  // empty and is kept.
  const { text, isUnreadable, take } = useNumberText(value, settings, { whileUnreadable: '' });
  return (
    <ParsedInput
      text={text}
      onChangeText={(typed) => onChange(take(typed) || null)}
      // Another version may have stored any text.
      isUnreadable={isUnreadable || Boolean(value && !isValidNumber(value))}
      errorText={t('validation-errors.not-number')}
      placeholder={placeholder}
      isNumber
    />
  );
}
