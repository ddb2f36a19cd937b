/**
 * Keys that divide work items by due date, with one for undated items.
 */
export const MyWorkItemKey = {
  overdue: 'overdue',
  today: 'today',
  upcoming: 'upcoming',
  later: 'later',
  noDueDate: 'no-due-date',
} as const;

export type MyWorkItemKey = (typeof MyWorkItemKey)[keyof typeof MyWorkItemKey];
