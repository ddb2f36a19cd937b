/**
 * Ways to present a report's records; `ReportModel.view_mode` holds one of these values.
 */
export const ReportView = {
  grid: 'grid',
  kanban: 'kanban',
  card: 'card',
  calendar: 'calendar',
  timeline: 'timeline',
  map: 'map',
  chart: 'chart',
  dashboard: 'dashboard',
  form: 'form',
} as const;

export type ReportView = (typeof ReportView)[keyof typeof ReportView];
