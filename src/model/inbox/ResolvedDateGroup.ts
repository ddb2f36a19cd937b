/**
 * Keys for grouping items by when they were resolved, from today to last year.
 */
export const ResolvedDateGroup = {
  today: 'today',
  thisWeek: 'this_week',
  thisMonth: 'this_month',
  lastMonth: 'last_month',
  lastYear: 'last_year',
} as const;

export type ResolvedDateGroup = (typeof ResolvedDateGroup)[keyof typeof ResolvedDateGroup];
