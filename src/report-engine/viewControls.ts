import { ReportView } from '@/model/reports/ReportView';
import { getStores } from '@/stores/getStores';

// Shared by the editors of sort, filter and group.

/** The maximum number of sort rules in a report. */
export const MAX_SORT_LENGTH = 3;
/** The maximum number of filter conditions in a report. */
export const MAX_FILTERS_LENGTH = 50;
export const ICON_SIZE = 18;

/** The maximum number of group levels per view kind. */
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

/** The view kinds that support grouping. */
export const GROUP_AVAILABLE_VIEW_MODE: readonly ReportView[] = [
  ReportView.card,
  ReportView.grid,
  ReportView.map,
  ReportView.calendar,
];

/** The view kinds that cannot be changed into another kind. */
export const UNCHANGED_VIEW_REPORTS: readonly ReportView[] = [ReportView.dashboard, ReportView.form];

/** The rules whose field still exists. */
export function availableViewControls<Rule extends { readonly field?: string }>(
  applicationId: string,
  rules: readonly Rule[],
): Rule[] {
  const fields = getStores().applicationListStore.fieldBySlug(applicationId);
  return rules.filter(({ field }) => field !== undefined && Object.hasOwn(fields, field));
}
