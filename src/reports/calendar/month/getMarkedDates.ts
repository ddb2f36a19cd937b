import { getDateWithoutTime } from '@/fields/dates/timeZone';
import { type CalendarMarks, type DayMark, getDayMarks } from '@/ui/pickers/calendarMarks';
import { getTextColorOn } from '@/ui/theme/colors';
import { createArray } from '@/utils/lists';
import type { DayStart } from '../eventDays';

const MOST_DOTS = 3;

interface Options {
  days: readonly DayStart[];
  /** The number of events on each of the days. */
  counts: readonly number[];
  selectedDay: DayStart;
  today: DayStart;
  dotColor: string;
  activeColor: string;
}

/** Marks the selected day, today, and each day with events by up to three dots. */
export function getMarkedDates(options: Options): CalendarMarks {
  const { days, counts, selectedDay, today, dotColor, activeColor } = options;
  const dot = { color: dotColor, selectedDotColor: getTextColorOn(activeColor) };
  const marks: Record<string, DayMark | undefined> = {
    ...getDayMarks(getDateWithoutTime(selectedDay), getDateWithoutTime(today), activeColor),
  };
  for (const [index, day] of days.entries()) {
    const count = Math.min(counts[index]!, MOST_DOTS);
    if (count === 0) continue;
    const key = getDateWithoutTime(day);
    marks[key] = { ...marks[key], marked: true, dots: createArray(count).map(() => dot) };
  }
  return marks;
}
