/*
 * Connects a date field's value to the shared time row, coloured for the current solution. It
 * holds no state: the displayed date is reduced to its time text, and presses go straight to the
 * caller.
 */
import { observer } from 'mobx-react-lite';
import type { DateValue } from '@/fields/dates/DateValue';
import { dateFormat, getTimePattern } from '@/fields/dates/getDateFormat';
import { asWallClock } from '@/fields/dates/timeZone';
import type { WallClockText } from '@/fields/dates/WallClock';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { TimeRow } from './TimeRow';

export interface TimePickerProps {
  /**
   * A missing value counts as one without a time, so the row then offers to add one.
   */
  dateFieldValue: Partial<DateValue> | null | undefined;
  /** The displayed date whose time is shown on the button. */
  defaultTime: WallClockText;
  is12hFormat: boolean;
  /**
   * Withholds only the toggle; an existing time can still be pressed.
   */
  shouldDisabledTimeChange?: boolean;
  onAddTimePress: () => void;
  onTimePress: () => void;
}

export const TimePicker = observer(function TimePicker({
  dateFieldValue,
  defaultTime,
  is12hFormat,
  shouldDisabledTimeChange = false,
  onAddTimePress,
  onTimePress,
}: TimePickerProps) {
  const { adaptiveSolutionColor } = useCurrentSolution();
  return (
    <TimeRow
      hasTime={!!dateFieldValue?.include_time}
      displayTime={dateFormat(asWallClock(defaultTime), getTimePattern(is12hFormat))}
      color={adaptiveSolutionColor}
      onToggle={shouldDisabledTimeChange ? undefined : onAddTimePress}
      onTimePress={onTimePress}
    />
  );
});
