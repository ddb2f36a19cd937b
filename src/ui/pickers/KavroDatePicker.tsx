import { type Ref, useMemo } from 'react';
import { formatInProfileTimeZone } from '@/fields/dates/formatInProfileTimeZone';
import { dateFormat } from '@/fields/dates/getDateFormat';
import { asWallClock, getDateWithoutTime } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { HeaderDivider } from '../lists/dividers';
import { type DatesPeriod, getDayMarks, getPeriodMarks } from './calendarMarks';
import { DatePickerHeader } from './DatePickerHeader';
import { MonthCalendar, type MonthCalendarHandle } from './MonthCalendar';
import type { CalendarDayData } from './monthDays';

export interface KavroDatePickerProps {
  /** The selected day: "yyyy-MM-dd", or a displayed date that starts with it. */
  currentDate: string;
  solutionColor: string;
  onDateSelect?: (day: CalendarDayData) => void;
  /** Earlier days are disabled. */
  minDate?: string;
  onCalendarRef?: Ref<MonthCalendarHandle>;
  /** Highlighted instead of the selected day. */
  datesPeriod?: DatesPeriod;
}

/** The month calendar for selecting a day; controlled by `currentDate`. */
export function KavroDatePicker({
  currentDate,
  solutionColor,
  onDateSelect,
  minDate,
  onCalendarRef,
  datesPeriod,
}: KavroDatePickerProps) {
  useTranslation();
  const today = formatInProfileTimeZone(undefined, 'yyyy-MM-dd');
  // Other clients may have stored a text that is no date, in a filter or as a default.
  const chosenDay = currentDate && getDateWithoutTime(currentDate);
  const marks = useMemo(
    () =>
      datesPeriod
        ? getPeriodMarks(datesPeriod, today, solutionColor)
        : getDayMarks(chosenDay, today, solutionColor),
    [datesPeriod, chosenDay, today, solutionColor],
  );
  return (
    <MonthCalendar
      ref={onCalendarRef}
      current={chosenDay || today}
      marks={marks}
      minDate={minDate}
      onDayPress={onDateSelect}
      renderHeader={(month, addMonth) => (
        <>
          <DatePickerHeader
            title={dateFormat(asWallClock(month.timestamp), 'LLLL yyyy')}
            solutionColor={solutionColor}
            onSwipeCalendar={(direction) => addMonth(direction === 'left' ? -1 : 1)}
          />
          <HeaderDivider />
        </>
      )}
    />
  );
}
