import { addDays } from 'date-fns/addDays';
import { addMonths } from 'date-fns/addMonths';
import { startOfMonth } from 'date-fns/startOfMonth';
import { getCalendarViewByState, getDateRange, modeToNum } from '@/fields/dates/calendarLayout';
import { CalendarViewType } from '@/fields/dates/CalendarViewType';
import { todayAtTimeZone, utcStringIntoZonedDate, zonedStringIntoUTCDate } from '@/fields/dates/timeZone';
import { getMonthWeeks } from '@/ui/pickers/monthDays';
import { type DayStart, getDays } from './eventDays';

/** The modes that a calendar has; a stored year is shown as a month. */
export type CalendarMode = Exclude<CalendarViewType, 'monthGridYear'>;

export const SUNDAY = 0;

/** The translation keys of each mode: in the calendar's header, and in the sheet that selects it. */
const names: Readonly<Record<CalendarMode, { label: string; title: string; isPhoneOnly?: boolean }>> = {
  timeGrid: {
    label: 'calendar.library.timeGrid',
    title: 'solutions.calendar-view.view-modes-modal.view-modes.day',
  },
  timeThreeDays: {
    label: 'calendar.library.timeThreeDays',
    title: 'solutions.calendar-view.view-modes-modal.view-modes.three-days',
    isPhoneOnly: true,
  },
  timeGridWeek: {
    label: 'calendar.library.timeGridWeek',
    title: 'solutions.calendar-view.view-modes-modal.view-modes.week',
  },
  dayGridMonth: {
    label: 'calendar.library.dayGridMonth',
    title: 'solutions.calendar-view.view-modes-modal.view-modes.month',
  },
  listWeek: {
    label: 'calendar.library.listWeek',
    title: 'solutions.calendar-view.view-modes-modal.view-modes.list',
  },
};

/** The modes to choose from. */
export function getViewModes(isTablet: boolean) {
  return (Object.keys(names) as CalendarMode[])
    .filter((mode) => !isTablet || !names[mode].isPhoneOnly)
    .map((mode) => ({ mode, title: names[mode].title }));
}

export function getModeLabel(mode: CalendarMode): string {
  return names[mode].label;
}

/** The mode of a report. One that only a newer platform knows is shown as a week. */
export function getCalendarMode(storedMode: string | null | undefined): CalendarMode {
  const mode = getCalendarViewByState(storedMode);
  return Object.hasOwn(names, mode) ? (mode as CalendarMode) : CalendarViewType.week;
}

/** The visible days of a mode, each as a moment. */
export function getModeRange(mode: CalendarMode, target: Date): Date[] {
  switch (mode) {
    case CalendarViewType.month:
      return getDateRange(target);
    case CalendarViewType.day:
    case CalendarViewType.threeDays:
      return getDateRange(target, modeToNum(mode));
    default:
      return getDateRange(target, modeToNum(mode), SUNDAY);
  }
}

/** The days whose events are visible: in a month, also those before and after it that fill its weeks. */
export function getVisibleDays(mode: CalendarMode, dateRange: readonly Date[]): DayStart[] {
  const days = getDays(dateRange);
  return mode === CalendarViewType.month
    ? getMonthWeeks(days[0]!, SUNDAY).flatMap((week) => week.map(({ timestamp }) => timestamp))
    : days;
}

/** Moves the target to another page. A month starts with its first day, and the current one with today. */
export function turnPage(mode: CalendarMode, target: Date, pages: number): Date {
  const reading = utcStringIntoZonedDate(target);
  if (mode !== CalendarViewType.month) {
    return zonedStringIntoUTCDate(addDays(reading, pages * modeToNum(mode)));
  }
  const firstDay = startOfMonth(reading);
  const month = addMonths(firstDay, pages);
  const isCurrent = month.getTime() === startOfMonth(todayAtTimeZone()).getTime();
  return isCurrent ? new Date() : zonedStringIntoUTCDate(month);
}
