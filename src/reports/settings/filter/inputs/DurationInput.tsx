import { useState } from 'react';
import { getFormatTimeByDuration } from '@/fields/dates/durations';
import { readDuration } from '@/fields/dates/readDuration';
import { useTranslation } from '@/i18n/useTranslation';
import { isFilterValueEmpty } from '@/report-engine/filterConditions';
import { TextInput } from './TextInput';
import type { ValueInputProps } from './ValueInputProps';

const DURATION_INPUT_PLACEHOLDER = 'Enter duration here...';

/** A duration as text, such as "2h 30m", stored in seconds. */
export function DurationInput(props: ValueInputProps) {
  // Another comparison resets the value, and with it the text.
  return <DurationText key={props.comparison} {...props} />;
}

function DurationText({ value, onChange }: ValueInputProps) {
  const { t } = useTranslation();
  const [text, setText] = useState(() =>
    isFilterValueEmpty({ value }) ? '' : getFormatTimeByDuration(Number(value), true),
  );
  const [isUnreadable, setIsUnreadable] = useState(false);
  return (
    <TextInput
      value={text}
      onChange={(changed) => {
        const typed = String(changed);
        setText(typed);
        setIsUnreadable(false);
        // An empty or invalid text must not filter: 0 seconds would.
        onChange(readDuration(typed) ?? null);
      }}
      onBlur={() => setIsUnreadable(readDuration(text) === undefined)}
      isError={isUnreadable}
      errorText={t('validation-errors.valid-parsing-duration')}
      placeholder={DURATION_INPUT_PLACEHOLDER}
    />
  );
}
