import { getFormatTimeByDuration, parseDuration } from '@/fields/dates/durations';
import { toNumber } from '@/fields/numberComparisons';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { isFilterValueEmpty } from '@/report-engine/filterConditions';
import { ParsedInput } from './ParsedInput';
import type { ValueInputProps } from './ValueInputProps';

/** "0h" is a value too: "is greater than 0h". */
const read = (text: string) => (text.trim() ? parseDuration(text) : null);

function write(value: unknown): string {
  if (isFilterValueEmpty({ value })) return '';
  const seconds = toNumber(value);
  return Number.isNaN(seconds) ? plainText(value) : getFormatTimeByDuration(seconds, true);
}

/** A duration as text, such as "2h 30m", stored in seconds. */
export function DurationInput({ field, comparison, value, onChange }: ValueInputProps) {
  const { t } = useTranslation();
  return (
    <ParsedInput
      key={`${field.slug} ${comparison}`}
      value={value}
      onChange={onChange}
      read={read}
      write={write}
      errorText={t('validation-errors.valid-parsing-duration')}
      placeholder={t('filter.enter-duration')}
    />
  );
}
