/*
 * Finds the tabs of a report's dashboard and the active one among them. The id of the active tab
 * is the only state and is shared by all reports; the tabs are read from the report store on
 * evaluation.
 */
import { makeAutoObservable } from 'mobx';
import { computedFn } from 'mobx-utils';
import type { DashboardTab } from '@/model/reports/DashboardModel';
import { getStores } from './getStores';

const noTabs: DashboardTab[] = [];

/** The current tab, and the tabs of each report's dashboard. */
export class DashboardTabsStore {
  activeTabId: string | null = null;

  enabled = computedFn((reportId: string) => this.tabsOf(reportId)?.enabled ?? false);

  dashboardTabs = computedFn((reportId: string) => this.tabsOf(reportId)?.tabs ?? noTabs);

  /**
   * Sorts a copy, as `sort` would reorder the report's own array.
   */
  orderedDashboardTabs = computedFn((reportId: string) =>
    [...this.dashboardTabs(reportId)].sort((a, b) => a.order - b.order),
  );

  /**
   * Undefined while no id is set, or when the id belongs to another report's tabs.
   */
  activeTab = computedFn((reportId: string) =>
    this.dashboardTabs(reportId).find(({ id }) => id === this.activeTabId),
  );

  constructor() {
    makeAutoObservable<this, 'tabsOf'>(
      this,
      { enabled: false, dashboardTabs: false, orderedDashboardTabs: false, activeTab: false, tabsOf: false },
      { autoBind: true },
    );
  }

  setActiveTabId(id: string | null) {
    this.activeTabId = id;
  }

  forgetWorkspace() {
    this.activeTabId = null;
  }

  private tabsOf(reportId: string) {
    return getStores().reportStore.getCurrentReport(reportId).dashboard?.tabs;
  }
}
