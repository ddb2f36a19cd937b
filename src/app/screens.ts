/*
 * Pairs the names of the app's routes with their components, in three lists that tell full
 * screens, see-through screens and sheets apart. `StartScreen` and `Auth` are imported directly
 * and load together with the table; the other components come from `pick` on a chunk of
 * `laterScreens`, so listing them here does not load them. The types at the end compare the names
 * in the lists with the declared routes, which turns a forgotten screen into a compile error.
 * `getPageTitle` also reads the sheets and see-through screens, to keep the title of the page
 * below them, so moving an entry to another list can change the browser's tab.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { Auth } from '@/auth/sign-in/Auth';
import { Modal } from '@/model/records/Modal';
import type { RouteName } from '@/navigation/RouteParams';
import {
  CalendarScreen,
  CreateFieldScreens,
  GeneralScreen,
  ModalScreens,
  MyWorkTaskScreens,
  RecordScreens,
  SolutionScreens,
} from '@/navigation/routes';
import { account, fields, home, sorting, workspace } from './laterScreens';
import { StartScreen } from './StartScreen';

/**
 * The shape of one entry. The lists are checked against it with `satisfies` instead of being
 * annotated with it, because an annotation would widen their names to `string` and disable the
 * check at the end. Code that wants the optional members of an arbitrary entry can treat it as a
 * `Screen`.
 */
export interface Screen {
  /**
   * Any string is accepted here. The check at the end finds routes that have no screen, but not an
   * entry whose name is no route, nor a name that is listed twice. Take names from the constants
   * in `@/navigation/routes`.
   */
  name: string;
  /**
   * Declared without props, so under strict function types a component with required props does
   * not fit, not even one that requires `route` or `navigation`.
   */
  component: ComponentType;
  /**
   * Fixed values only: the lists are built once, when the module loads, outside of any component,
   * so nothing that comes from a hook can be used here.
   */
  options?: NativeStackNavigationOptions;
  /** Appears without a transition on Android. */
  androidWithoutAnimation?: boolean;
}

/**
 * On iOS, this turns off the gesture that dismisses a screen; the back button of Android is not
 * affected by it. It suits steps that should not be left by an accidental swipe, such as the
 * workspace or the reset of a password. The entries share this one object, so it must not be
 * changed at run time. `auth` writes the option out because it sets an animation as well.
 */
const withoutSwipeBack = { gestureEnabled: false };

/** Full-screen routes; the app starts with the first one. */
export const fullScreens = [
  { name: GeneralScreen.root, component: StartScreen },
  { name: GeneralScreen.signUp, component: account.pick('SignUpNavigation') },
  {
    name: GeneralScreen.auth,
    component: Auth,
    options: { animation: 'fade', gestureEnabled: false },
  },
  { name: GeneralScreen.ssoAuth, component: account.pick('LoginSSONavigator'), options: withoutSwipeBack },
  {
    name: GeneralScreen.resetPassword,
    component: account.pick('PasswordResetNavigation'),
    options: withoutSwipeBack,
  },
  { name: GeneralScreen.progressCircle, component: home.pick('ProgressCircle'), options: withoutSwipeBack },
  { name: GeneralScreen.accountList, component: home.pick('AccountList'), options: withoutSwipeBack },
  {
    name: GeneralScreen.solutionStack,
    component: home.pick('Workspace'),
    options: withoutSwipeBack,
    androidWithoutAnimation: true,
  },
  {
    name: SolutionScreens.solutionView,
    component: workspace.pick('SolutionViews'),
    androidWithoutAnimation: true,
  },
  {
    name: SolutionScreens.drillIn,
    component: workspace.pick('DrillInScreen'),
    options: { presentation: 'modal' },
    androidWithoutAnimation: true,
  },
  { name: GeneralScreen.userProfile, component: workspace.pick('UserStackNavigator') },
  { name: GeneralScreen.MoreNavigation, component: workspace.pick('MoreNavigation') },
  { name: GeneralScreen.inviteFlow, component: account.pick('InviteNavigation'), options: withoutSwipeBack },
] as const satisfies readonly Screen[];

/** Screens with a transparent background, through which the screen below is visible. */
export const transparentScreens = [
  { name: ModalScreens.solutionAdd, component: workspace.pick('SolutionAdd') },
  { name: ModalScreens.filePreview, component: workspace.pick('FilePreviewScreen') },
  { name: ModalScreens.modalAvatarView, component: workspace.pick('ModalAvatarView') },
] as const satisfies readonly Screen[];

/** Sheets. */
export const sheetScreens = [
  { name: CreateFieldScreens.main, component: fields.pick('CreateFieldModal') },
  { name: Modal.editSolution, component: workspace.pick('EditSolution'), androidWithoutAnimation: true },
  {
    name: Modal.changeColorSolution,
    component: workspace.pick('ModalChangeColor'),
    options: withoutSwipeBack,
  },
  { name: ModalScreens.recordMenuModal, component: workspace.pick('RecordMenuModal') },
  { name: CreateFieldScreens.linkedRecordSettings, component: workspace.pick('LinkedRecordSettingsModal') },
  { name: CreateFieldScreens.selectEditChoices, component: fields.pick('EditChoicesModal') },
  { name: CreateFieldScreens.options, component: fields.pick('FieldsModal') },
  { name: CalendarScreen.allDayEvents, component: workspace.pick('AllDayEvents') },
  { name: CalendarScreen.chooseField, component: workspace.pick('ChooseDateField') },
  { name: CalendarScreen.recordListing, component: workspace.pick('CalendarRecordList') },
  {
    name: ModalScreens.switchReport,
    component: workspace.pick('SwitchReportModalNavigator'),
    androidWithoutAnimation: true,
  },
  {
    name: ModalScreens.dashboardTabsModal,
    component: workspace.pick('DashboardTabsModal'),
    androidWithoutAnimation: true,
  },
  {
    name: ModalScreens.reportMenu,
    component: workspace.pick('SolutionSettingsModalNavigator'),
    androidWithoutAnimation: true,
  },
  { name: ModalScreens.modifyFields, component: sorting.pick('ModifyFields') },
  { name: ModalScreens.selectFieldModal, component: workspace.pick('SelectFieldModal') },
  {
    name: SolutionScreens.applicationsList,
    component: sorting.pick('ApplicationsList'),
    androidWithoutAnimation: true,
  },
  {
    name: RecordScreens.createRecord,
    component: workspace.pick('CreateRecordModal'),
    androidWithoutAnimation: true,
  },
  { name: ModalScreens.sortModal, component: sorting.pick('SortModal') },
  { name: ModalScreens.kanbanColumn, component: workspace.pick('BoardColumnView') },
  { name: ModalScreens.reportSettings, component: workspace.pick('ReportSettings') },
  { name: SolutionScreens.viewTabs, component: workspace.pick('ViewTabs') },
  { name: SolutionScreens.fieldToDisplay, component: sorting.pick('FieldsToDisplay') },
  { name: ModalScreens.fieldsToDisplayCoverImage, component: workspace.pick('CoverImageModal') },
  { name: SolutionScreens.spotlight, component: workspace.pick('Spotlight') },
  { name: SolutionScreens.column, component: workspace.pick('BoardColumnView') },
  { name: SolutionScreens.location, component: workspace.pick('Location') },
  { name: ModalScreens.chooseField, component: workspace.pick('ChooseField') },
  { name: ModalScreens.filterModal, component: workspace.pick('FilterModal') },
  { name: ModalScreens.cardSizeModal, component: workspace.pick('CardSize') },
  { name: ModalScreens.rowSizeModal, component: workspace.pick('RowSize') },
  { name: ModalScreens.dateFieldChooseModal, component: workspace.pick('DateFieldChooseModal') },
  {
    name: GeneralScreen.editRecord,
    component: workspace.pick('EditRecordModal'),
    androidWithoutAnimation: true,
  },
  { name: RecordScreens.watchers, component: workspace.pick('WatcherList') },
  { name: RecordScreens.linkRecordEditor, component: workspace.pick('RecordToLink') },
  {
    name: RecordScreens.comments,
    component: workspace.pick('CommentsNavigator'),
    androidWithoutAnimation: true,
  },
  { name: ModalScreens.mapNavigator, component: workspace.pick('MapNavigator') },
  { name: ModalScreens.subItemEdit, component: workspace.pick('SubItemEdit'), androidWithoutAnimation: true },
  { name: ModalScreens.subItemFieldAction, component: workspace.pick('SubItemFieldAction') },
  { name: ModalScreens.editColorPicker, component: workspace.pick('EditColorPickerModal') },
  { name: ModalScreens.myWorkGroupByModal, component: workspace.pick('MyWorkGroupByModal') },
  { name: ModalScreens.myWorkTaskModal, component: workspace.pick('TaskModal') },
  { name: GeneralScreen.userProfilePreview, component: workspace.pick('UserProfilePreview') },
  { name: ModalScreens.activityHistory, component: workspace.pick('ActivityHistoryModal') },
  { name: MyWorkTaskScreens.priority, component: workspace.pick('PriorityModal') },
  { name: MyWorkTaskScreens.status, component: workspace.pick('StatusModal') },
  { name: MyWorkTaskScreens.solution, component: workspace.pick('SolutionModal') },
  { name: MyWorkTaskScreens.assignee, component: workspace.pick('AssigneeModel') },
  { name: MyWorkTaskScreens.dueDate, component: workspace.pick('DueDateModal') },
  { name: MyWorkTaskScreens.description, component: workspace.pick('DescriptionModal') },
  { name: ModalScreens.voteRecordModal, component: workspace.pick('VoteSummary') },
] as const satisfies readonly Screen[];

/**
 * The union of the names in all three lists. It relies on each name keeping its literal type: if a
 * single one were just `string`, the whole union would become `string`, `Exclude` below would
 * leave nothing, and the check would pass with screens missing. A new list of screens has to be
 * added here, or its routes are reported as having none.
 */
type ListedRoute = (
  | (typeof fullScreens)[number]
  | (typeof transparentScreens)[number]
  | (typeof sheetScreens)[number]
)['name'];
/** Their options depend on the theme and the language, so they are in `AppNavigator`. */
type TitledRoute = typeof GeneralScreen.checkMFA | typeof SolutionScreens.solutionTemplate;
/**
 * Accepts only `never`, the empty union. If the entry of `GeneralScreen.userProfile` were deleted,
 * for example, `Exclude` would leave that one name, which does not extend `never`, and the
 * compiler would report it at `RouteWithoutScreen`. With every route covered the type is `never`.
 * It exists only for the compiler and adds nothing to the running app.
 */
type None<Missing extends never> = Missing;
/** An error here names a route that is declared in `RouteParams`, but has no screen. */
export type RouteWithoutScreen = None<Exclude<RouteName, ListedRoute | TitledRoute>>;
