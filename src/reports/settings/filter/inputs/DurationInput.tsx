/*
 * Translates between typed durations and stored seconds. The typed text is held beside the stored
 * number, so that it is not rewritten while someone types.
 */
import { getFormatTimeByDuration, parseDuration } from '@/fields/dates/durations';
import { toNumber } from '@/fields/numberComparisons';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { isFilterValueEmpty } from '@/report-engine/filterConditions';
import { useTypedText } from '@/ui/inputs/useTypedText';
import { ParsedInput } from './ParsedInput';
import type { ValueInputProps } from './ValueInputProps';

/** "0h" is a value too: "is greater than 0h". */
const read = (text: string) => (text.trim() ? parseDuration(text) : null);

function write(value: unknown): string {
  if (isFilterValueEmpty({ value })) return '';
  const seconds = toNumber(value);
  // A stored value that is not a number is shown as its plain text.
  return Number.isNaN(seconds) ? plainText(value) : getFormatTimeByDuration(seconds, true);
}

/** A duration as text, such as "2h 30m", stored in seconds. */
export function DurationInput(props: ValueInputProps) {
  // Another field or comparison gives a new key, which mounts a new input without the text held by
  // the old one.
  return <DurationText key={`${props.field.slug} ${props.comparison}`} {...props} />;
}

function DurationText({ value, onChange }: ValueInputProps) {
  const { t } = useTranslation();
  const { text, hold } = useTypedText(value, write);
  return (
    <ParsedInput
      text={text}
      onChangeText={(typed) => {
        // An empty text reads as null and an unreadable one as undefined. Both are stored as null,
        // but only the second shows the error.
        const seconds = read(typed) ?? null;
        hold(typed, seconds);
        onChange(seconds);
      }}
      isUnreadable={read(text) === undefined}
      errorText={t('validation-errors.valid-parsing-duration')}
      placeholder={t('filter.enter-duration')}
    />
  );
}
