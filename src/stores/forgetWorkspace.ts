import { runInAction } from 'mobx';
import { defaultReport } from '@/model/reports/ReportModel';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { getStores } from './getStores';

/**
 * Clears the current workspace's data from the stores, so that it is not shown in the next workspace or to the next
 * member. Runs when the workspace changes and at sign-out.
 */
export function forgetWorkspace() {
  const stores = getStores();
  // Otherwise pending responses would arrive in the next workspace.
  stores.appStore.abortController?.abort();
  runInAction(() => {
    stores.accountStore.setCurrentAccount(null);
    stores.memberStore.forgetWorkspace();
    stores.notificationStore.setNotifications([]);
    stores.notificationStore.setRecords([]);
    stores.fieldLimitsStore.setLimits(undefined);
    stores.fieldLimitsStore.setAvailableFieldLimits(undefined);
    stores.fieldLimitsStore.clearSubItemsLimits();
    stores.fieldStore.forgetWorkspace();

    stores.applicationListStore.forgetWorkspace();
    stores.solutionApplicationListStore.forgetWorkspace();
    stores.solutionStore.setEditableApplication(defaultApplication);
    stores.solutionTemplateStore.setSolutionTemplateId('');
    stores.solutionListStore.forgetWorkspace();
    stores.solutionPermissionsStore.forgetWorkspace();
    stores.solutionRecordsStore.forgetWorkspace();

    stores.reportStore.forgetWorkspace();
    stores.reportListStore.setReports([]);
    stores.reportToEditStore.setReportToEdit(defaultReport);
    stores.folderStore.forgetWorkspace();
    stores.fromFilterStore.forgetWorkspace();
    stores.findRecordStore.resetFindQuery();
    stores.findRecordStore.clearIsFindOpened();
    stores.highlightedFieldsStore.reset();
    stores.spotlightItemsStore.forgetWorkspace();
    stores.dashboardStore.clearDashboardView();
    stores.dashboardTabsStore.setActiveTabId(null);

    stores.recordStore.forgetWorkspace();
    stores.recordWatchersStore.setWatchers([]);
    stores.commentStore.forgetWorkspace();
    stores.activityHistoryStore.setActivityHistory([]);
    stores.activityHistoryStore.setFilterByUser('');
    stores.tagsStore.setTags([]);
    stores.myWorkRecordsStore.setMyWorkRecords([]);
    stores.myWorkSettingsStore.updateMyWorkSettings([]);
    stores.downloadManager.forgetWorkspace();
  });
}
