import { ReportView } from '@/model/reports/ReportView';
import { getStores } from '@/stores/getStores';

// What the editors of sort, filter and group share.

/** The most sort rules of a report. */
export const MAX_SORT_LENGTH = 3;
/** The most filter conditions of a report. */
export const MAX_FILTERS_LENGTH = 50;
export const ICON_SIZE = 18;

/** The most group levels of each kind of view. */
export const groupLimitSettings: Readonly<Record<ReportView, number>> = {
  grid: 3,
  card: 3,
  dashboard: 3,
  chart: 3,
  timeline: 3,
  map: 1,
  calendar: 1,
  kanban: 0,
  form: 0,
};

/** The kinds of view whose settings offer grouping. */
export const GROUP_AVAILABLE_VIEW_MODE: readonly ReportView[] = [
  ReportView.card,
  ReportView.grid,
  ReportView.map,
  ReportView.calendar,
];

/** The kinds of view that stay what they are. */
export const UNCHANGED_VIEW_REPORTS: readonly ReportView[] = [ReportView.dashboard, ReportView.form];

/** The rules whose field the application still has. */
export function availableViewControls<Rule extends { readonly field?: string }>(
  applicationId: string,
  rules: readonly Rule[],
): Rule[] {
  const fields = getStores().applicationListStore.fieldBySlug(applicationId);
  return rules.filter(({ field }) => field !== undefined && Object.hasOwn(fields, field));
}
