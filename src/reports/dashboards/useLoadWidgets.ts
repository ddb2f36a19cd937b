import { useEffect, useRef } from 'react';
import { quietly } from '@/api/api';
import { DashboardService } from '@/api/DashboardService';
import { useMissedChanges } from '@/live/useMissedChanges';
import { useStores } from '@/stores/useStores';
import { useLoad } from '@/ui/hooks/useLoad';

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

  useMissedChanges(async () => {
    if (isLoading || hasFailed) return;
    const widgets = await load();
    if (isOpen.current) dashboardStore.setWidgets(widgets);
  });
  return { isLoading, hasFailed, retry };
}
