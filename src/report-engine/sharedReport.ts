import { unlessDeleted } from '@/api/api';
import { DashboardService } from '@/api/DashboardService';
import { ReportService } from '@/api/ReportService';
import { SolutionService } from '@/api/SolutionService';
import { heldReport } from '@/live/heldReport';
import { getReportName } from '@/model/reports/getReportName';
import type { ReportModel } from '@/model/reports/ReportModel';
import type { WidgetModel } from '@/model/reports/WidgetModel';
import type { SharedThing } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { isEqual } from '@/utils/lists';
import { changedWindows } from './changedWindows';
import { createReportFromWidgetParams } from './createReportFromWidgetParams';
import { createWidgetParamsFromReport } from './widgetReport';

/** What differs between two versions of a report; of its settings only the changed windows, each complete. */
function changesOfReport(stored: ReportModel, changed: ReportModel): Partial<ReportModel> {
  const { state: _state, ...others } = changed;
  const changes = Object.entries(others).filter(
    ([name, value]) => !isEqual(value, stored[name as keyof ReportModel]),
  );
  const state = changedWindows(stored, changed);
  return { ...Object.fromEntries(changes), ...(Object.keys(state).length > 0 && { state }) };
}

/** A saved view of a table. */
export function sharedReport(report: ReportModel): SharedThing<ReportModel> {
  const { id, application } = report;
  return {
    ...heldReport(id),
    name: getReportName(report),
    pushedAs: 'report',
    async read() {
      const reports = await unlessDeleted((option) =>
        SolutionService.getReportsByApplication(application, option),
      );
      return reports?.find((stored) => stored.id === id);
    },
    write: (changed, stored) => ReportService.updateReport(changesOfReport(stored, changed), id),
  };
}

/**
 * The report inside a dashboard's widget, whose settings are stored in the widget's parameters.
 *
 * @param isDrillIn whether it is the report that opens when the widget is pressed
 */
export function sharedWidgetReport(report: ReportModel, isDrillIn: boolean): SharedThing<ReportModel> {
  const { dashboardStore } = getStores();
  const widget = dashboardStore.getWidgetById(report.id);
  let loaded: WidgetModel | undefined;
  return {
    ...heldReport(report.id),
    key: `widget ${report.id}`,
    name: widget?.name ?? '',
    // The parameters in the store also have the filter that this member has chosen.
    async read() {
      if (!widget) return undefined;
      const { report: dashboard, tab } = widget;
      const widgets = await unlessDeleted((option) =>
        DashboardService.getDashboardWidgets(
          String(dashboard),
          typeof tab === 'string' ? tab : null,
          undefined,
          option,
        ),
      );
      loaded = widgets?.find(({ id }) => id === report.id);
      if (!loaded) return undefined;
      return createReportFromWidgetParams({
        initialSolutionId: report.solution,
        initialReportId: report.id,
        initialApplicationId: report.application,
        params: loaded.params,
        isDrillInMode: isDrillIn,
      });
    },
    async write(changed, stored) {
      const names = Object.keys(changedWindows(stored, changed));
      const params = createWidgetParamsFromReport(changed, loaded!.params, isDrillIn, names);
      if (isEqual(params, loaded!.params)) return;
      await DashboardService.updateWidgetParams(report.id, params);
      const current = dashboardStore.getWidgetById(report.id);
      if (!current) return;
      const { filter } = current.params;
      const own = isDrillIn ? { ...current.params, drill_in: params.drill_in } : { ...params, filter };
      // A limited list requests only its first records as long as its settings are the saved ones.
      dashboardStore.updateWidgetParams(report.id, own);
    },
  };
}
