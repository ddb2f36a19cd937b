import { ReportView } from './ReportView';

/** The view in which a report is drawn: timelines and charts show as a grid. */
export function generateReportView(viewMode: ReportView): ReportView {
  return viewMode === ReportView.timeline || viewMode === ReportView.chart ? ReportView.grid : viewMode;
}
