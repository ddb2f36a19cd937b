/*
 * Shows a time of day in a row and changes it in a time picker. The stored text is formatted for
 * the row and turned into a date for the picker; from the date that comes back, the time part is
 * cut out for `onChange`.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { isTwelveHours } from '@/fields/dates/getDateFormat';
import { getFormattedTime, timeToUtcDate } from '@/fields/dates/timeOfDay';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';
import { ChooseTimeModal } from '@/ui/pickers/ChooseTimeModal';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import type { ValueInputProps } from './ValueInputProps';
import { ValueRow } from './ValueRow';

/** A time of day, stored as "HH:mm:ss" without a time zone. */
export const TimeInput = observer(function TimeInput({ value, onChange }: ValueInputProps) {
  const { t } = useTranslation();
  const is12hFormat = isTwelveHours(useStores().userPreferencesStore.selectedLocale);
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const [isChoosing, setIsChoosing] = useState(false);
  // The template lengths in `onChange` below are 11 and 19, so a date starting with
  // `2000-01-01T14:30:00` gives `14:30:00`. The slice drops the day and converts no time zone.
  const time = plainText(value);
  return (
    <>
      <ValueRow
        testID="touch-container"
        placeholder={t('filter.enter-time')}
        onPress={() => setIsChoosing(true)}
      >
        {getFormattedTime(time, is12hFormat)}
      </ValueRow>
      <ChooseTimeModal
        value={{ date: timeToUtcDate(time) }}
        isVisible={isChoosing}
        is12hFormat={is12hFormat}
        activeColor={adaptiveSolutionColor}
        isTimeInUTC={false}
        onChange={({ date }) => onChange(date.slice('yyyy-MM-ddT'.length, 'yyyy-MM-ddTHH:mm:ss'.length))}
        handleClose={() => setIsChoosing(false)}
      />
    </>
  );
});
