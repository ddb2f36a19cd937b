import type { ReactNode } from 'react';
import type { WidgetParams } from '@/model/reports/WidgetModel';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';
import { ComingFieldsAction, ComingFieldTypes } from './ComingFieldSheets';
import { createRegister } from './createRegister';

// What the solution screen is put together from; reports and field settings own these.

/** The find bar of the current report. Inside another report it stays away, unless told otherwise. */
export const SolutionFind = createRegister<{ shouldIgnoreDepth?: boolean }>();
/** The report picker and the controls of the current report. */
export const ReportHeader = createRegister();
/** The records of the current report, in its kind of view. */
export const SolutionReportView = createRegister();
/** The sheet with the actions of a column. */
export const FieldsAction = createRegister(ComingFieldsAction);
/** The sheet with the types that a new column can have. */
export const FieldTypeModalBlurred = createRegister(ComingFieldTypes);

export interface SolutionContentProps {
  initialSolutionId: string;
  initialApplicationId: string;
  initialReportId: string;
  initialReportLoading: boolean;
  mode: SolutionIdContextValue['mode'];
  depth: number;
  /** Present inside a dashboard's widget and in what a widget opens. */
  widgetParams?: WidgetParams;
  children?: ReactNode;
}

/** The body of the solution screen, for dashboards: a list widget and the drill-in screen show it too. */
export const SolutionContent = createRegister<SolutionContentProps>();
