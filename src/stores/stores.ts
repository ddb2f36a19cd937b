import { configure } from 'mobx';
import { provideFileAccess } from '@/utils/fileAddresses';
import { AccountStore } from './AccountStore';
import { ActivityHistoryStore } from './ActivityHistoryStore';
import { ApplicationListStore } from './ApplicationListStore';
import { AppStore } from './AppStore';
import { CommentStore } from './CommentStore';
import { DashboardFooterStore } from './DashboardFooterStore';
import { DashboardStore } from './DashboardStore';
import { DashboardTabsStore } from './DashboardTabsStore';
import { DownloadManager } from './DownloadManager';
import { FieldEditorModalStore } from './FieldEditorModalStore';
import { FieldLimitsStore } from './FieldLimitsStore';
import { FieldsRegistryStore } from './FieldsRegistryStore';
import { FieldStore } from './FieldStore';
import { FindRecordStore } from './FindRecordStore';
import { FolderStore } from './FolderStore';
import { FromFilterStore } from './FromFilterStore';
import { holdStores } from './getStores';
import { HighlightedFieldsStore } from './HighlightedFieldsStore';
import { IpCountriesStore } from './IpCountriesStore';
import { LocalStorageStore } from './LocalStorageStore';
import { MemberSelectionStore } from './MemberSelectionStore';
import { MemberStore } from './MemberStore';
import { MyWorkRecordsStore } from './MyWorkRecordsStore';
import { MyWorkSettingsStore } from './MyWorkSettingsStore';
import { NotificationStore } from './NotificationStore';
import { PhoneEditorStore } from './PhoneEditorStore';
import { RecordStore } from './RecordStore';
import { RecordWatchersStore } from './RecordWatchersStore';
import { ReportListStore } from './ReportListStore';
import { ReportStore } from './ReportStore';
import { ReportToEditStore } from './ReportToEditStore';
import { SolutionApplicationListStore } from './SolutionApplicationListStore';
import { SolutionCurrentModalStore } from './SolutionCurrentModalStore';
import { SolutionListStore } from './SolutionListStore';
import { SolutionPermissionsStore } from './SolutionPermissionsStore';
import { SolutionRecordsStore } from './SolutionRecordsStore';
import { SolutionStore } from './SolutionStore';
import { SolutionTemplateStore } from './SolutionTemplateStore';
import { SpotlightItemsStore } from './SpotlightItemsStore';
import { TagsStore } from './TagsStore';
import { UserPreferencesStore } from './UserPreferencesStore';
import { VoteSummaryStore } from './VoteSummaryStore';

// Some code changes single values outside of actions, which MobX would warn about.
configure({ enforceActions: 'never' });

type StoreClasses = Readonly<Record<string, new () => object>>;

/** Each store is created when it is first used: all of them at once would delay a browser's first screen. */
function createWhenUsed<Classes extends StoreClasses>(classes: Classes) {
  const root = {};
  for (const [name, Store] of Object.entries(classes)) {
    let store: object | undefined;
    Object.defineProperty(root, name, { enumerable: true, get: () => (store ??= new Store()) });
  }
  return Object.freeze(root) as { readonly [Name in keyof Classes]: InstanceType<Classes[Name]> };
}

export const stores = createWhenUsed({
  appStore: AppStore,
  applicationListStore: ApplicationListStore,
  solutionApplicationListStore: SolutionApplicationListStore,
  solutionCurrentModalStore: SolutionCurrentModalStore,
  accountStore: AccountStore,
  solutionStore: SolutionStore,
  solutionTemplateStore: SolutionTemplateStore,
  solutionListStore: SolutionListStore,
  solutionPermissionsStore: SolutionPermissionsStore,
  solutionRecordsStore: SolutionRecordsStore,
  userPreferencesStore: UserPreferencesStore,
  memberStore: MemberStore,
  myWorkRecordsStore: MyWorkRecordsStore,
  myWorkSettingsStore: MyWorkSettingsStore,
  fieldLimitsStore: FieldLimitsStore,
  fieldEditorModalStore: FieldEditorModalStore,
  fieldStore: FieldStore,
  ipCountriesStore: IpCountriesStore,
  memberSelectionStore: MemberSelectionStore,
  phoneEditorStore: PhoneEditorStore,
  voteSummaryStore: VoteSummaryStore,
  fieldsRegistryStore: FieldsRegistryStore,
  findRecordStore: FindRecordStore,
  reportStore: ReportStore,
  reportToEditStore: ReportToEditStore,
  reportListStore: ReportListStore,
  folderStore: FolderStore,
  recordStore: RecordStore,
  recordWatchersStore: RecordWatchersStore,
  fromFilterStore: FromFilterStore,
  highlightedFieldsStore: HighlightedFieldsStore,
  localStorageStore: LocalStorageStore,
  notificationStore: NotificationStore,
  activityHistoryStore: ActivityHistoryStore,
  commentStore: CommentStore,
  downloadManager: DownloadManager,
  dashboardStore: DashboardStore,
  dashboardTabsStore: DashboardTabsStore,
  dashboardFooterStore: DashboardFooterStore,
  spotlightItemsStore: SpotlightItemsStore,
  tagsStore: TagsStore,
});

export type Stores = typeof stores;

holdStores(stores);

provideFileAccess(() => ({
  workspaceApiKey: stores.accountStore.currentAccount?.settings?.filestack_api_key,
  userSecurity: stores.memberStore.user?.fileSecurity,
  memberSecurity: stores.memberStore.currentMember?.fileSecurity,
}));
