import { runInAction } from 'mobx';
import { defaultReport } from '@/model/reports/ReportModel';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { getStores } from './getStores';

/**
 * Empties what the stores hold of the present workspace, so that nothing of it shows in the next one or
 * to the next member. Runs when another workspace is entered, and on sign-out.
 */
export function forgetWorkspace() {
  const stores = getStores();
  // What is still on its way would arrive in the next workspace.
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
