import type { ReactNode } from 'react';
import type { WidgetParams } from '@/model/reports/WidgetModel';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';
import { createRegister } from './createRegister';

// The parts of the solution screen that belong to reports and field settings.

/** The search bar of the current report. Hidden inside a nested report, unless told otherwise. */
export const SolutionFind = createRegister<{ shouldIgnoreDepth?: boolean }>();
/** The report picker and the controls of the current report. */
export const ReportHeader = createRegister();
/** The records of the current report, in its view kind. */
export const SolutionReportView = createRegister();
/** The sheet with a column's actions. */
export const FieldsAction = createRegister();
/** The sheet with the field types for a new column. */
export const FieldTypeModalBlurred = createRegister();

export interface SolutionContentProps {
  initialSolutionId: string;
  initialApplicationId: string;
  initialReportId: string;
  initialReportLoading: boolean;
  mode: SolutionIdContextValue['mode'];
  depth: number;
  /** Set inside a dashboard widget and in screens opened from one. */
  widgetParams?: WidgetParams;
  children?: ReactNode;
}

/** The content of the solution screen, which list widgets and the drill-in screen of dashboards reuse. */
export const SolutionContent = createRegister<SolutionContentProps>();
