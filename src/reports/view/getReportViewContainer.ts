import type { ComponentType, RefObject } from 'react';
import type { ReportView } from '@/model/reports/ReportView';
import { CalendarView } from '../calendar/CalendarView';
import { CardView } from '../cards/CardView';
import { DashboardView } from '../dashboards/DashboardView';
import { GridContainer } from '../grid/GridContainer';
import { KanbanView } from '../kanban/KanbanView';
import { MapView } from '../map/MapView';
import { UnavailableReportsView } from './UnavailableReportsView';

export interface ReportViewProps {
  /** The available height; 0 until it is measured. */
  height: number;
  /** A view that knows where a new record belongs adds it itself, and says here how. */
  ownAddRecord: RefObject<(() => void) | undefined>;
}

/** The component of each view kind. */
const views: Readonly<Record<ReportView, ComponentType<ReportViewProps>>> = {
  grid: GridContainer,
  kanban: KanbanView,
  card: CardView,
  calendar: CalendarView,
  map: MapView,
  dashboard: DashboardView,
  timeline: UnavailableReportsView,
  chart: UnavailableReportsView,
  form: UnavailableReportsView,
};

/** View kinds that only a newer platform knows are unavailable too. */
export function getReportViewContainer(view: ReportView): ComponentType<ReportViewProps> {
  return views[view] ?? UnavailableReportsView;
}
