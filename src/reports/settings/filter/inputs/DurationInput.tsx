import { getFormatTimeByDuration } from '@/fields/dates/durations';
import { readDuration } from '@/fields/dates/readDuration';
import { useTranslation } from '@/i18n/useTranslation';
import { isFilterValueEmpty } from '@/report-engine/filterConditions';
import { ParsedInput } from './ParsedInput';
import type { ValueInputProps } from './ValueInputProps';

const write = (value: unknown) =>
  isFilterValueEmpty({ value }) ? '' : getFormatTimeByDuration(Number(value), true);

/** A duration as text, such as "2h 30m", stored in seconds. */
export function DurationInput({ field, comparison, value, onChange }: ValueInputProps) {
  const { t } = useTranslation();
  return (
    <ParsedInput
      key={`${field.slug} ${comparison}`}
      value={value}
      onChange={onChange}
      read={readDuration}
      write={write}
      errorText={t('validation-errors.valid-parsing-duration')}
      placeholder={t('filter.enter-duration')}
    />
  );
}
