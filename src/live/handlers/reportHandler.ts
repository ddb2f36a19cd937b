import { reportRepairs } from '@/api/reportRepairs';
import type { ReportModel, ReportState } from '@/model/reports/ReportModel';
import { reapplyChanges } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { heldReport } from '../heldReport';
import { reportReloading } from '../reportReloading';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

type ReportUpdate = Partial<ReportModel> & { id: string };

/** Merges the pushed windows into the stored ones. */
function mergeState(held: ReportState, pushed: ReportState = {}): ReportState {
  const state = { ...held };
  const visibleFields = pushed.fieldsWindow?.visibleFields;
  const newFilters = pushed.filterWindow?.new_filters;
  const sort = pushed.sortWindow?.sort;
  const spotlights = pushed.spotlightWindow?.spotlights;
  const { groupbyWindow } = pushed;
  if (visibleFields) state.fieldsWindow = { ...held.fieldsWindow, visibleFields };
  if (newFilters) state.filterWindow = { opened: false, ...held.filterWindow, new_filters: newFilters };
  if (sort) {
    const window = {
      customSortApplied: false,
      customSortEnabled: false,
      customSortIds: null,
      ...held.sortWindow,
    };
    state.sortWindow = { ...window, sort };
    // Sort rules are ignored while the manual order is on, so whoever sorts turns it off.
    if (pushed.sortWindow?.customSortEnabled === false) state.sortWindow.customSortEnabled = false;
  }
  if (spotlights) state.spotlightWindow = { ...held.spotlightWindow, spotlights };
  if (groupbyWindow) {
    const group = groupbyWindow.group ?? held.groupbyWindow?.group ?? [];
    const collapsed = groupbyWindow.collapsed ?? held.groupbyWindow?.collapsed ?? {};
    state.groupbyWindow = { ...groupbyWindow, group, collapsed };
  }
  return state;
}

/** Whether the listed reports are those of this application. The list is empty when its last report was deleted. */
function isOnScreen(applicationId: string): boolean {
  const { reportListStore, reportStore } = getStores();
  const [listed] = reportListStore.reports;
  if (listed) return listed.application === applicationId;
  return [...reportStore.currentReport.values()].some(
    ({ id, application }) => application === applicationId && reportReloading.isShown(id),
  );
}

function changeReport(update: ReportUpdate, isFullUpdate: boolean): void {
  const { reportStore, reportListStore } = getStores();
  const { id, solution, application, state } = update;
  const report = reportStore.getCurrentReport(id);
  const isHeld = report.id === id;
  // A report that is not on screen need not reload now: opening it loads it in full.
  const isShown = isHeld && reportReloading.isShown(id);
  if (isShown) reportReloading.storeFiltersSnapshot(solution, id);
  if (isFullUpdate) return;

  const listed: Partial<ReportModel> = {};
  if (update.label !== undefined) listed.label = update.label;
  if (update.is_locked !== undefined) listed.is_locked = update.is_locked;
  if (update.dashboard !== undefined) listed.dashboard = update.dashboard;
  // The member has published or hidden it on another device.
  if (update.is_private !== undefined) listed.is_private = update.is_private;
  if (update.private_member !== undefined) listed.private_member = update.private_member;
  if (!isHeld) {
    reportListStore.partialUpdateReport(id, listed);
    return;
  }
  reportStore.setCurrentReport({ ...report, ...listed, state: mergeState(report.state, state) });
  reapplyChanges(heldReport(id));
  if (isShown) {
    void reportReloading.runRequestRecordsForReportSwitch(application ?? report.application, solution, id);
  }
}

export const reportHandler: HandlerEntry[] = [
  [
    (message) => {
      const entity = reportRepairs.item(getActionData(message).entity);
      if (!entity) return;
      // New reports of the whole solution arrive here, but the store lists those of one application.
      if (isOnScreen(entity.application)) getStores().reportListStore.addReport(entity);
    },
    Stream.entityUpdates,
    WebsocketAction.entityCreated,
    WebsocketType.report,
  ],
  [
    (message) => {
      const { update: pushed, is_full_update: isFullUpdate } = getActionData(message);
      const update = reportRepairs.changes(pushed);
      if (update) changeReport(update, Boolean(isFullUpdate));
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.report,
  ],
  [
    (message) => {
      const { id } = getActionData(message);
      if (typeof id === 'string') getStores().reportListStore.removeReport(id);
    },
    Stream.entityUpdates,
    WebsocketAction.entityDeleted,
    WebsocketType.report,
  ],
];
