import { ReportView } from './ReportView';

/** The view that is rendered for a report: timelines and charts are shown as a grid. */
export function generateReportView(viewMode: ReportView): ReportView {
  return viewMode === ReportView.timeline || viewMode === ReportView.chart ? ReportView.grid : viewMode;
}
