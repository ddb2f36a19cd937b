import type { ComponentType } from 'react';
import { ReportView } from '@/model/reports/ReportView';
import { ComingSoon } from '@/ui/feedback/ComingSoon';
import { GridContainer } from '../grid/GridContainer';
import { UnavailableReportsView } from './UnavailableReportsView';

export interface ReportViewProps {
  /** The available height; 0 until it is measured. */
  height: number;
}

/** The component of each view kind; missing kinds are supported by other clients only. */
const views: Partial<Record<ReportView, ComponentType<ReportViewProps>>> = {
  [ReportView.grid]: GridContainer,
  [ReportView.kanban]: ComingSoon,
  [ReportView.card]: ComingSoon,
  [ReportView.calendar]: ComingSoon,
  [ReportView.map]: ComingSoon,
  [ReportView.dashboard]: ComingSoon,
};

export function getReportViewContainer(view: ReportView): ComponentType<ReportViewProps> {
  return views[view] ?? UnavailableReportsView;
}
