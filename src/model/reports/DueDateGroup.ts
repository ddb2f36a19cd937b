/**
 * Four due-date states as display texts, with a same-named type for their values.
 */
export const DueDateGroup = {
  Empty: '(Empty)',
  Complete: 'Complete',
  InProgress: 'In progress',
  Overdue: 'Overdue',
} as const;

export type DueDateGroup = (typeof DueDateGroup)[keyof typeof DueDateGroup];
