import type { WidgetParams } from '@/model/reports/WidgetModel';
import type { SheetParams } from '@/stores/SolutionIdContext';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    DashboardTabsModal: SheetParams;
    /** The records behind a widget. */
    DrillIn: {
      /** The widget's id, which stands for the report. */
      reportId: string;
      appId: string;
      mainSolutionId: string;
      widgetParams?: WidgetParams;
      widgetName: string;
    };
  }
}
