/** The calendar's modes, as stored in reports. */
export const CalendarViewType = {
  day: 'timeGrid',
  threeDays: 'timeThreeDays',
  week: 'timeGridWeek',
  month: 'dayGridMonth',
  year: 'monthGridYear',
  list: 'listWeek',
} as const;
export type CalendarViewType = (typeof CalendarViewType)[keyof typeof CalendarViewType];
