import { readAnyNumber } from '@/fields/readFieldNumber';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { ParsedInput } from './ParsedInput';
import type { ValueInputProps } from './ValueInputProps';

/** A number as text, stored with a decimal point. */
export function NumberInput({ field, comparison, value, onChange }: ValueInputProps) {
  const { t } = useTranslation();
  return (
    <ParsedInput
      key={`${field.slug} ${comparison}`}
      value={value}
      onChange={onChange}
      read={(text) => readAnyNumber(text, field.params?.precision)}
      write={plainText}
      errorText={t('validation-errors.not-number')}
      placeholder={t('field-types.number-slider.placeholder')}
      isNumber
    />
  );
}
