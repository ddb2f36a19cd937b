import { DashboardService } from '@/api/DashboardService';
import type { ReportModel } from '@/model/reports/ReportModel';
import { getStores } from '@/stores/getStores';
import { createWidgetParamsFromReport, getUpdatedReport } from './widgetReport';

/** One save after the other: each starts from the parameters that the previous one has stored. */
let lastSave: Promise<unknown> = Promise.resolve();

/**
 * Saves changed report settings in the parameters of a widget, for everybody.
 *
 * @param report the widget's report
 * @param isDrillIn whether it is the report that opens when the widget is pressed
 */
export async function saveInWidget(
  widgetId: string,
  report: ReportModel,
  changes: Partial<ReportModel>,
  isDrillIn: boolean,
): Promise<void> {
  const { dashboardStore } = getStores();
  const widget = dashboardStore.getWidgetById(widgetId);
  if (!widget) return;
  const changed = Object.keys(changes.state ?? {});
  const updated = getUpdatedReport(report, changes);
  const save = lastSave.then(async () => {
    // The platform replaces all parameters, and does not push what others have changed in them since they were loaded.
    // Those in the store also have the filter that this member has chosen.
    const widgets = await DashboardService.getDashboardWidgets(String(widget.report), String(widget.tab));
    const stored = widgets.find(({ id }) => id === widgetId);
    if (!stored) return; // Deleted by now.
    const params = createWidgetParamsFromReport(updated, stored.params, isDrillIn, changed);
    await DashboardService.updateWidgetParams(widgetId, params);
    const current = dashboardStore.getWidgetById(widgetId);
    if (!current) return;
    const { filter } = current.params;
    const own = isDrillIn ? { ...current.params, drill_in: params.drill_in } : { ...params, filter };
    // A limited list requests only its first records as long as its settings are the saved ones.
    dashboardStore.updateWidgetParams(widgetId, own);
  });
  lastSave = save.catch(() => undefined);
  await save;
}
