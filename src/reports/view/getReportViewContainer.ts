import type { ComponentType } from 'react';
import { ReportView } from '@/model/reports/ReportView';
import { ComingSoon } from '@/ui/feedback/ComingSoon';
import { GridView } from '../grid/GridContainer';
import { UnavailableReportsView } from './UnavailableReportsView';

export interface ReportViewProps {
  /** The height that the view fills; 0 until it is known. */
  height: number;
}

/** The view of each kind of report; the kinds that are missing here only show in other clients. */
const views: Partial<Record<ReportView, ComponentType<ReportViewProps>>> = {
  [ReportView.grid]: GridView,
  [ReportView.kanban]: ComingSoon,
  [ReportView.card]: ComingSoon,
  [ReportView.calendar]: ComingSoon,
  [ReportView.map]: ComingSoon,
  [ReportView.dashboard]: ComingSoon,
};

export function getReportViewContainer(view: ReportView): ComponentType<ReportViewProps> {
  return views[view] ?? UnavailableReportsView;
}
