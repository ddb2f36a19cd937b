import { useEffect } from 'react';
import { useStores } from '@/stores/useStores';

/**
 * The current tab of a dashboard. It opens on the first tab in stored order, and returns to it when a colleague deletes
 * the current one or turns the tabs off. Colleagues who reorder tabs do not change it.
 */
export function useInitTabId(reportId: string): string | null {
  const { dashboardTabsStore } = useStores();
  const { activeTab, dashboardTabs, enabled, setActiveTabId } = dashboardTabsStore;
  const chosen = enabled(reportId) ? activeTab(reportId) : undefined;
  const tabId = (chosen ?? dashboardTabs(reportId)[0])?.id ?? null;

  // Another dashboard, or this one opened again, chooses anew. Copies may have the tab ids of the original.
  useEffect(() => () => setActiveTabId(null), [setActiveTabId, reportId]);
  useEffect(() => setActiveTabId(tabId), [setActiveTabId, reportId, tabId]);
  return tabId;
}
