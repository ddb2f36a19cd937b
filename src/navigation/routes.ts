// The route names of every navigator. Routes are looked up by name, so a name may occur in two
// navigators but only once within one.

export const GeneralScreen = {
  root: 'Root',
  auth: 'Auth',
  ssoAuth: 'SSOAuthNavigator',
  accountList: 'AccountList',
  progressCircle: 'ProgressCircle',
  solutionStack: 'SolutionStack',
  manage: 'Manage',
  member: 'Member',
  userProfilePreview: 'UserProfilePreview',
  signUp: 'signUp',
  checkMFA: 'checkMFA',
  userProfile: 'UserProfile',
  editRecord: 'editRecord',
  MoreNavigation: 'MoreNavigation',
  resetPassword: 'resetPassword',
  inviteFlow: 'inviteFlow',
} as const;

/**
 * `manage` and `resetPassword` have the same values as their namesakes in `GeneralScreen`. When
 * such a name is declared in `NestedRouteParams` too, `ParamsOf` picks the nested parameters.
 */
export const UserProfileScreen = {
  personalTab: 'personalTab',
  personalInformation: 'personalInformation',
  userProfileHome: 'UserProfileHome',
  editUserProfile: 'EditUserProfile',
  chooseAccount: 'ChooseAccount',
  accountInfo: 'AccountInfo',
  accountInformation: 'AccountInformation',
  manage: 'Manage',
  userPassword: 'userPassword',
  resetPassword: 'resetPassword',
  loginHistory: 'loginHistory',
  loginHistoryNavigator: 'loginHistoryNavigator',
  activeSessions: 'activeSessions',
  activeSessionsNavigator: 'activeSessionsNavigator',
} as const;

/**
 * Keys and values can differ widely, as with `solutionTemplate` and 'Template list', so refer to
 * the constant instead of typing the name.
 */
export const SolutionScreens = {
  solutionView: 'SolutionView',
  applicationsList: 'applicationsList',
  solutionTemplate: 'Template list',
  fieldToDisplay: 'FieldsToDisplay',
  viewTabs: 'Views',
  spotlight: 'Spotlight',
  column: 'Column',
  location: 'Location',
  drillIn: 'DrillIn',
} as const;

/**
 * These values contain capitals and, in 'My Work', a space; a lookup by name has to match them
 * exactly.
 */
export const BottomMenu = {
  home: 'Home',
  myWork: 'My Work',
  starred: 'Starred',
  notifications: 'Notifications',
  more: 'More',
  story: 'Story',
} as const;

/**
 * `resumeForm` and `resumeRecordForm` look for `createRecord` among the routes of the root state,
 * so they find it only while it is open at that level. `comments` differs from
 * `CommentScreens.main` just by its lower-case first letter.
 */
export const RecordScreens = {
  createRecord: 'createRecord',
  linkRecordEditor: 'linkRecordEditor',
  watchers: 'watchers',
  comments: 'comments',
} as const;

export const ReportOptionsScreens = {
  reportOptions: 'Report Options',
  reportType: 'Report type',
} as const;

/**
 * `main` is a different route from `ModalScreens.switchReport`, whose value is 'SwitchReport'.
 */
export const SwitchReportScreens = {
  main: 'Switch Report Report',
  createReport: 'Create Report',
} as const;

/**
 * `main` is 'CreateField', without a space, unlike 'Create Report' in the group above.
 */
export const CreateFieldScreens = {
  main: 'CreateField',
  selectEditChoices: 'SelectEditChoices',
  options: 'SubItemOptions',
  linkedRecordSettings: 'LinkedRecordSettings',
} as const;

/**
 * `myWorkTaskModal` counts as a form: while it is open, `keepPlace` remembers the member's place
 * even without unsaved changes, and `resumeForm` can go back to it. `modalAvatarView` is opened
 * with the image as its `file` parameter. A new form has to be added to the lists in the resume
 * modules as well, or the member won't be brought back to it on its own account.
 */
export const ModalScreens = {
  recordMenuModal: 'recordMenuModal',
  switchReport: 'SwitchReport',
  dashboardTabsModal: 'DashboardTabsModal',
  reportMenu: 'reportMenu',
  reportSettings: 'reportSettings',
  kanbanColumn: 'kanbanColumn',
  modifyFields: 'modifyFields',
  filePreview: 'filePreview',
  subItemEdit: 'subItemEdit',
  subItemFieldAction: 'subItemFieldAction',
  filterModal: 'filterModal',
  sortModal: 'sortModal',
  cardSizeModal: 'cardSizeModal',
  rowSizeModal: 'rowSizeModal',
  editColorPicker: 'editColorPicker',
  mapNavigator: 'mapNavigator',
  dateFieldChooseModal: 'dateFieldChooseModal',
  solutionAdd: 'solutionAdd',
  fieldsToDisplayCoverImage: 'fieldsToDisplayCoverImage',
  chooseField: 'chooseField',
  selectFieldModal: 'selectFieldModal',
  modalAvatarView: 'modalAvatarView',
  myWorkGroupByModal: 'myWorkGroupByModal',
  myWorkTaskModal: 'myWorkTaskModal',
  activityHistory: 'ActivityHistoryModal',
  voteRecordModal: 'voteRecordModal',
} as const;

export const MemberDirectoryScreens = {
  memberDirectory: 'Member Directory',
  manageTeams: 'Manage Teams',
} as const;

/**
 * `main` is a key in several groups, but its value differs in each, so the routes stay distinct.
 */
export const MoreOptionsScreens = {
  solutionMore: 'Solution More',
  main: 'More Options List',
  darkMode: 'Dark Mode',
} as const;

/**
 * `main` is 'Comments' with a capital; `RecordScreens.comments` is another name, since names are
 * compared by case.
 */
export const CommentScreens = {
  main: 'Comments',
  threads: 'Threads',
} as const;

export const MapModalScreen = {
  records: 'records',
  settings: 'settings',
  markerStyle: 'markerStyle',
  displayElements: 'displayElements',
  displayElementsState: 'displayElementsState',
  locationRadius: 'locationRadius',
} as const;

/**
 * `chooseField` has the suffix 'Calendar' in its value, which keeps it apart from
 * `ModalScreens.chooseField`.
 */
export const CalendarScreen = {
  allDayEvents: 'allDayEvents',
  chooseField: 'chooseFieldCalendar',
  recordListing: 'recordListing',
} as const;

/**
 * The prefix 'SU' keeps these names distinct from those of the other groups, as 'IN' does for the
 * invite screens below.
 */
export const SignUpNavigationScreens = {
  signUpHome: 'SUHome',
  checkCode: 'SUCheckCode',
  setupAccount: 'SUSetupAccount',
  createAccount: 'SUCreateAccount',
  primaryInterests: 'SUPrimaryInterests',
} as const;

export const InviteNavigationScreens = {
  prepareAccount: 'INPrepareAccount',
  authMethod: 'INAuthMethod',
  inviteAccept: 'INInviteAccept',
  noValidInvite: 'INNoValidInvite',
} as const;

export const SSOLoginScreens = {
  login: 'ssoLogin',
  workspaces: 'ssoWorkspaces',
} as const;

/**
 * `resumeForm` treats `description` as a form, but searches only the top level of the root state
 * for it. The other names here are not in its list.
 */
export const MyWorkTaskScreens = {
  priority: 'priority',
  status: 'status',
  solution: 'solution',
  assignee: 'assignee',
  dueDate: 'dueDate',
  description: 'description',
} as const;

/**
 * `resetPassword` has the same value here, in `GeneralScreen` and in `UserProfileScreen`, so which
 * screen opens depends on the navigator that handles the name.
 */
export const PasswordResetScreens = {
  forgotPassword: 'forgotPassword',
  checkEmail: 'checkEmail',
  invalidRestoreLink: 'invalidRestoreLink',
  successReset: 'successReset',
  resetPassword: 'resetPassword',
  changePassword: 'changePassword',
} as const;
