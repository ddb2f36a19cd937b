/*
 * Loads, changes and copies the widgets of report dashboards and asks for their calculated values.
 * The registry and widget lists are validated here, while the answers to the other calls are
 * returned as received, so their callers must check what they use.
 */
import type { WidgetModel, WidgetParams } from '@/model/reports/WidgetModel';
import { api, type AlertOption } from './api';
import { Endpoint } from './Endpoint';
import { path } from './path';
import { query } from './query';
import { widgetRegistryValidation, widgetsValidation } from './widgetValidations';

const WIDGETS_PATH = Endpoint.DASHBOARD + Endpoint.WIDGETS;

export interface WidgetValueRequest {
  widget_params: WidgetParams;
  widget_type: string;
  widget_id: string;
}

/**
 * An entry `{ a: 'b' }` pairs tab `a` of `old_report` with tab `b` of `new_report`. The new report
 * and its tabs therefore need their ids before this request is sent.
 */
interface DuplicateWidgetsRequest {
  new_report: string;
  old_report: string;
  /** The ids of the copied tabs by the ids of the original ones. */
  tabs_ids_mapping: Record<string, string>;
}

export class DashboardService {
  static async getWidgetsRegistry() {
    return widgetRegistryValidation((await api.get(Endpoint.DASHBOARD + Endpoint.WIDGET_REGISTRY)).data);
  }

  static async getDashboardWidgets(
    reportId: string,
    tabId?: string | null,
    signal?: AbortSignal,
    alerts?: AlertOption,
  ) {
    // An empty or undefined tab id becomes null, so `query` gets one value for "no tab".
    const url = query(WIDGETS_PATH, { report: reportId, tab: tabId || null });
    return widgetsValidation((await api.get(url, { signal, ...alerts })).data);
  }

  static async updateWidgetParams(widgetId: string, params: WidgetParams) {
    // Sends just the id and the parameters, whereas `updateWidget` sends the whole widget.
    return (await api.patch(WIDGETS_PATH + path`${widgetId}/`, { id: widgetId, params })).data;
  }

  static async updateWidget(widgetId: string, widget: WidgetModel) {
    return (await api.patch(WIDGETS_PATH + path`${widgetId}/`, widget)).data;
  }

  /** The platform calculates the number or chart data, which each widget checks: see `useGetWidgetValue`. */
  static async getWidgetValue(request: WidgetValueRequest, signal?: AbortSignal, alerts?: AlertOption) {
    const url = Endpoint.DASHBOARD + Endpoint.GET_FIELD_VALUE;
    return (await api.post(url, request, { signal, ...alerts })).data;
  }

  static async duplicateWidgets(request: DuplicateWidgetsRequest) {
    return (await api.post(Endpoint.DASHBOARD + Endpoint.DUPLICATE_WIDGETS, request)).data;
  }
}
