import type { ReportView } from './ReportView';
import { viewKindOf } from './viewKinds';

/** The view that is rendered for a report: timelines and charts are shown as a grid. */
export function generateReportView(viewMode: ReportView): ReportView {
  return viewKindOf(viewMode).shownAs ?? viewMode;
}
