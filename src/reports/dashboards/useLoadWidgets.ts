import { useEffect, useId, useRef } from 'react';
import { quietly } from '@/api/api';
import { DashboardService } from '@/api/DashboardService';
import { catchUp } from '@/live/catchUp';
import { hearFields } from '@/live/hearFields';
import { useLoadSoon } from '@/live/useLoadSoon';
import { useMissedChanges } from '@/live/useMissedChanges';
import { useStores } from '@/stores/useStores';
import { useLoad } from '@/ui/hooks/useLoad';

/** The time to wait for further changes, in milliseconds. */
const PAUSE = 1000;

/** Loads the widgets of a tab into the store, and removes them from it on unmounting. */
export function useLoadWidgets(reportId: string, tabId: string | null) {
  const { dashboardStore } = useStores();
  const load = (signal?: AbortSignal) =>
    DashboardService.getDashboardWidgets(reportId, tabId, signal, quietly);
  const { isLoading, hasFailed, retry } = useLoad('widgets', load, dashboardStore.setWidgets);

  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      dashboardStore.clearDashboardView();
    };
  }, [dashboardStore]);

  const refresh = async () => {
    if (isLoading || hasFailed) return;
    const widgets = await load();
    if (isOpen.current) dashboardStore.setWidgets(widgets);
  };
  useMissedChanges(refresh);

  // With a field or choice, the platform also deletes the conditions on it in widgets, which it does not push.
  const listener = useId();
  const refreshSoon = useLoadSoon(() => catchUp(refresh, () => isOpen.current), PAUSE, !isLoading);
  useEffect(() => hearFields(listener, refreshSoon), [listener, refreshSoon]);
  return { isLoading, hasFailed, retry };
}
