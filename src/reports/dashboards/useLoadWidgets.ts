import { isAxiosError } from 'axios';
import { useEffect, useRef } from 'react';
import { type AlertOption, quietly } from '@/api/api';
import { DashboardService } from '@/api/DashboardService';
import { useMissedChanges } from '@/live/useMissedChanges';
import { useStores } from '@/stores/useStores';
import { useLoad } from '@/ui/hooks/useLoad';

async function loadWidgets(reportId: string, tabId: string | null, signal?: AbortSignal) {
  const request = (alerts?: AlertOption) =>
    DashboardService.getDashboardWidgets(reportId, tabId, signal, alerts);
  try {
    return await request(quietly);
  } catch (error) {
    // The session has expired. Only requests that are not quiet lead to the sign-in screen.
    if (isAxiosError(error) && error.response?.status === 401) return request();
    throw error;
  }
}

/** Loads the widgets of a tab into the store, and removes them from it on unmounting. */
export function useLoadWidgets(reportId: string, tabId: string | null) {
  const { dashboardStore } = useStores();
  const load = (signal?: AbortSignal) => loadWidgets(reportId, tabId, signal);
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
