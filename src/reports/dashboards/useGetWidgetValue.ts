import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useReducer, useRef, useState } from 'react';
import * as v from 'valibot';
import { quietly } from '@/api/api';
import { DashboardService, type WidgetValueRequest } from '@/api/DashboardService';
import { plainText } from '@/fields/readValue';
import { useMissedChanges } from '@/live/useMissedChanges';
import { useRenewed } from '@/live/useRenewed';
import { readWidgetFilter } from '@/model/reports/widgetFilter';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { startLoad } from '@/report-engine/newestLoad';
import { useStores } from '@/stores/useStores';
import { useLatest } from '@/utils/useLatest';

interface Widget {
  id: string;
  widget_type: string;
  params: WidgetValueRequest['widget_params'];
}

interface Outcome<Value> {
  request: WidgetValueRequest;
  value?: Value;
  hasFailed: boolean;
}

/**
 * Asks the platform for the number or chart data of a widget: when it is first shown, when its parameters
 * change, after its drill-in, after records have changed, and after an outage. Until the first answer there is no value; after that, the last one stays while the next is loading. The component must be an observer.
 *
 * @param model what the value must look like; any other answer counts as a failure
 * @param canAsk false while the widget is incomplete
 */
export function useGetWidgetValue<Value>(
  { id, widget_type, params }: Widget,
  model: v.GenericSchema<unknown, Value>,
  canAsk = true,
) {
  const { dashboardStore } = useStores();
  const [attempt, retry] = useReducer((count: number) => count + 1, 0);
  const [outcome, setOutcome] = useState<Outcome<Value>>();
  const request = useMemo<WidgetValueRequest | undefined>(
    () => (canAsk ? { widget_params: params, widget_type, widget_id: id } : undefined),
    // oxlint-disable-next-line react/exhaustive-deps -- Each attempt is a request of its own.
    [canAsk, params, widget_type, id, attempt],
  );

  useEffect(() => {
    if (!request) return undefined;
    const controller = new AbortController();
    const run = async () => {
      try {
        const answer = await DashboardService.getWidgetValue(request, controller.signal, quietly);
        const value = v.parse(model, answer);
        if (!controller.signal.aborted) setOutcome({ request, value, hasFailed: false });
      } catch (error) {
        if (controller.signal.aborted) return;
        void ErrorReportingService.captureException(error, { widgetId: request.widget_id });
        setOutcome((last) => ({ request, value: last?.value, hasFailed: true }));
      }
    };
    void run();
    return () => controller.abort();
  }, [request, model]);

  const isLoading = request !== undefined && outcome?.request !== request;
  const hasFailed = !isLoading && (outcome?.hasFailed ?? false);
  const refresh = async () => {
    if (!request || isLoading || hasFailed) return;
    const isNewest = startLoad(`value of ${id}`);
    const value = v.parse(model, await DashboardService.getWidgetValue(request, undefined, quietly));
    if (!isNewest()) return;
    setOutcome((last) => (last?.request === request ? { request, value, hasFailed: false } : last));
  };
  useMissedChanges(refresh, true);
  useRenewed(refresh, {
    applicationId: plainText(params.application),
    filter: readWidgetFilter(params.filter),
    isReady: !isLoading,
  });

  // Records are changed on screens above the dashboard: ask once when the member comes back.
  const isFocused = useIsFocused();
  const { savedRecordsCount, widgetToUpdateAfterDrillIn } = dashboardStore;
  const countedRecords = useRef(savedRecordsCount);
  // A value that is still loading may be older than the saved record.
  const latestRefresh = useLatest(async () => (isLoading ? retry() : refresh()));
  useEffect(() => {
    if (!isFocused) return;
    const isOutdated = countedRecords.current !== savedRecordsCount;
    countedRecords.current = savedRecordsCount;
    // Read here, because a drill-in that closes sets it after this has rendered.
    if (dashboardStore.widgetToUpdateAfterDrillIn === id) {
      dashboardStore.setWidgetToUpdateAfterDrillIn(null);
      retry();
    } else if (isOutdated) {
      // Asked again openly, a failure shows on the widget.
      latestRefresh.current().catch(retry);
    }
  }, [isFocused, savedRecordsCount, widgetToUpdateAfterDrillIn, id, dashboardStore, latestRefresh]);

  return {
    value: outcome?.value,
    isLoading,
    /** The value belongs to other parameters, for example to another choice in a filter widget. */
    isOutdated: isLoading && outcome !== undefined && outcome.request.widget_params !== params,
    /** The value, if there is one, is out of date. */
    hasFailed,
    retry,
  };
}
