/*
 * Builds the stores once, when this module is first imported, and publishes them as one frozen
 * object. The order of the steps matters: MobX is configured before a store is constructed, the
 * finished object is then handed to `holdStores`, and last come two functions that give the
 * modules for number formats and file addresses what they need from the stores. Those modules
 * receive functions instead of importing the stores, so the dependency runs from here to them.
 * Components reach the same object through the React context that takes `stores` as its default.
 */
import { configure } from 'mobx';
import { provideRegion } from '@/i18n/decimalSign';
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

// The root store does not exist yet, so constructors must not call getStores().
const created = {
  appStore: new AppStore(),
  applicationListStore: new ApplicationListStore(),
  solutionApplicationListStore: new SolutionApplicationListStore(),
  solutionCurrentModalStore: new SolutionCurrentModalStore(),
  accountStore: new AccountStore(),
  solutionStore: new SolutionStore(),
  solutionTemplateStore: new SolutionTemplateStore(),
  solutionListStore: new SolutionListStore(),
  solutionPermissionsStore: new SolutionPermissionsStore(),
  solutionRecordsStore: new SolutionRecordsStore(),
  userPreferencesStore: new UserPreferencesStore(),
  memberStore: new MemberStore(),
  myWorkRecordsStore: new MyWorkRecordsStore(),
  myWorkSettingsStore: new MyWorkSettingsStore(),
  fieldLimitsStore: new FieldLimitsStore(),
  fieldEditorModalStore: new FieldEditorModalStore(),
  fieldStore: new FieldStore(),
  ipCountriesStore: new IpCountriesStore(),
  memberSelectionStore: new MemberSelectionStore(),
  phoneEditorStore: new PhoneEditorStore(),
  voteSummaryStore: new VoteSummaryStore(),
  fieldsRegistryStore: new FieldsRegistryStore(),
  findRecordStore: new FindRecordStore(),
  reportStore: new ReportStore(),
  reportToEditStore: new ReportToEditStore(),
  reportListStore: new ReportListStore(),
  folderStore: new FolderStore(),
  recordStore: new RecordStore(),
  recordWatchersStore: new RecordWatchersStore(),
  fromFilterStore: new FromFilterStore(),
  highlightedFieldsStore: new HighlightedFieldsStore(),
  localStorageStore: new LocalStorageStore(),
  notificationStore: new NotificationStore(),
  activityHistoryStore: new ActivityHistoryStore(),
  commentStore: new CommentStore(),
  downloadManager: new DownloadManager(),
  dashboardStore: new DashboardStore(),
  dashboardTabsStore: new DashboardTabsStore(),
  dashboardFooterStore: new DashboardFooterStore(),
  spotlightItemsStore: new SpotlightItemsStore(),
  tagsStore: new TagsStore(),
};

/**
 * Derived from the object literal, so a store added there appears in this type, and in
 * `useStores()`, without a second declaration. `Readonly` covers the properties of this object,
 * not the fields inside the stores.
 */
export type Stores = Readonly<typeof created>;

/**
 * Freezing is shallow: no store can be replaced, added or removed, but the state inside each one
 * still changes as usual. An attempt to assign to a property throws, since modules run in strict
 * mode.
 */
export const stores: Stores = Object.freeze(created);

// Has to come after the literal above is complete, because it passes on the finished object. Code
// that needs `getStores()` while modules are still loading can run before this line, so such calls
// belong inside functions that are called later.
holdStores(stores);

// Gets a function, not a value, so that a call reads the stores as they are at that moment. A
// region computed here would be fixed before a user or preferences have been loaded.
provideRegion(() => {
  // Read inside the function for the same reason: destructuring at module level would keep the
  // objects of the first moment, even if the store replaces them later.
  const { preferences, selectedLocale } = stores.userPreferencesStore;
  // The profile names the region; its formats arrive later, and until then those of the United States are selected.
  const isLoading = preferences.locales.length === 0;
  // With no locales loaded and a user whose locale is `de-DE`, the result is `de-DE`. Without a
  // user, or with an empty locale, it falls through to the selected locale. As soon as one locale
  // is loaded, the selected one wins, even if the profile names another.
  return (isLoading && stores.memberStore.user?.locale) || selectedLocale.value;
});
// The three values come from different stores and can be missing independently: the account may be
// there while the user or the current member is not. Each missing step in a chain gives undefined
// instead of throwing, so the receiver has to accept a partly filled object.
provideFileAccess(() => ({
  workspaceApiKey: stores.accountStore.currentAccount?.settings?.filestack_api_key,
  userSecurity: stores.memberStore.user?.fileSecurity,
  memberSecurity: stores.memberStore.currentMember?.fileSecurity,
}));
