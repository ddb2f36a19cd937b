import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { ProgressCircle } from '@/auth/entry/ProgressCircle';
import { InviteNavigation } from '@/auth/invite/InviteNavigation';
import { PasswordResetNavigation } from '@/auth/password/PasswordResetNavigation';
import { Auth } from '@/auth/sign-in/Auth';
import { SignUpNavigation } from '@/auth/sign-up/SignUpNavigation';
import { LoginSSONavigator } from '@/auth/sso/LoginSSONavigator';
import { Root } from '@/auth/start/Root';
import { AccountList } from '@/auth/workspaces/AccountList';
import { Modal } from '@/model/Modal';
import {
  CalendarScreen,
  CreateFieldScreens,
  GeneralScreen,
  ModalScreens,
  MyWorkTaskScreens,
  RecordScreens,
  SolutionScreens,
} from '@/navigation/routes';
import { EditColorPickerModal } from '@/records/colors/EditColorPickerModal';
import { CreateRecordModal } from '@/records/CreateRecordModal';
import { EditRecordModal } from '@/records/EditRecordModal';
import { WatcherList } from '@/records/header/WatcherList';
import { ModifyFields } from '@/records/layout-editing/ModifyFields';
import { LinkedRecordSettingsModal } from '@/records/linked-records/LinkedRecordSettingsModal';
import { RecordToLink } from '@/records/linked-records/RecordToLink';
import { RecordMenuModal } from '@/records/menu/RecordMenuModal';
import { SubItemEdit } from '@/records/sub-items/SubItemEdit';
import { SubItemFieldAction } from '@/records/sub-items/SubItemFieldAction';
import { VoteSummary } from '@/records/votes/VoteSummary';
import { SolutionSettingsModalNavigator } from '@/reports/options/SolutionSettingsModalNavigator';
import { SwitchReportModalNavigator } from '@/reports/switch-report/SwitchReportModalNavigator';
import { MainNavigation } from '@/solutions/home/MainNavigation';
import { MoreNavigation } from '@/solutions/more/MoreNavigation';
import { SolutionViews } from '@/solutions/screen/SolutionViews';
import { ModalChangeColor } from '@/solutions/settings/look/ModalChangeColor';
import { EditSolution } from '@/solutions/settings/menu/EditSolution';
import { SolutionAdd } from '@/solutions/settings/SolutionAdd';
import { ApplicationsList } from '@/solutions/settings/tables/ApplicationsList';
import { SelectFieldModal } from '@/ui/field-picker/SelectFieldModal';
import { FilePreviewScreen } from '@/ui/files/preview/FilePreviewScreen';
import { ModalAvatarView } from '@/ui/files/preview/ModalAvatarView';
import { ComingSoonScreen } from '@/ui/navigation/ComingSoonScreen';

interface Screen {
  name: string;
  component: ComponentType;
  options?: NativeStackNavigationOptions;
  /** Appears without a transition on Android. */
  androidWithoutAnimation?: boolean;
}

const withoutSwipeBack = { gestureEnabled: false };

/** Screens that fill the window; the first one is where the app starts. */
export const fullScreens: Screen[] = [
  { name: GeneralScreen.root, component: Root },
  { name: GeneralScreen.signUp, component: SignUpNavigation },
  {
    name: GeneralScreen.auth,
    component: Auth,
    options: { animation: 'fade', gestureEnabled: false },
  },
  { name: GeneralScreen.ssoAuth, component: LoginSSONavigator, options: withoutSwipeBack },
  { name: GeneralScreen.resetPassword, component: PasswordResetNavigation, options: withoutSwipeBack },
  { name: GeneralScreen.progressCircle, component: ProgressCircle, options: withoutSwipeBack },
  { name: GeneralScreen.accountList, component: AccountList, options: withoutSwipeBack },
  {
    name: GeneralScreen.solutionStack,
    component: MainNavigation,
    options: withoutSwipeBack,
    androidWithoutAnimation: true,
  },
  { name: SolutionScreens.solutionView, component: SolutionViews, androidWithoutAnimation: true },
  {
    name: SolutionScreens.drillIn,
    component: ComingSoonScreen,
    options: { presentation: 'modal' },
    androidWithoutAnimation: true,
  },
  { name: GeneralScreen.userProfile, component: ComingSoonScreen, options: { headerShown: false } },
  { name: GeneralScreen.MoreNavigation, component: MoreNavigation },
  { name: GeneralScreen.inviteFlow, component: InviteNavigation },
];

/** Screens without a background of their own: the screen below shows through. */
export const transparentScreens: Screen[] = [
  { name: ModalScreens.solutionAdd, component: SolutionAdd },
  { name: ModalScreens.filePreview, component: FilePreviewScreen },
  { name: ModalScreens.modalAvatarView, component: ModalAvatarView },
];

/** Sheets. */
export const sheetScreens: Screen[] = [
  { name: CreateFieldScreens.main, component: ComingSoonScreen },
  { name: Modal.editSolution, component: EditSolution, androidWithoutAnimation: true },
  { name: Modal.changeColorSolution, component: ModalChangeColor, options: withoutSwipeBack },
  { name: ModalScreens.recordMenuModal, component: RecordMenuModal },
  { name: CreateFieldScreens.linkedRecordSettings, component: LinkedRecordSettingsModal },
  { name: CreateFieldScreens.selectEditChoices, component: ComingSoonScreen },
  { name: CreateFieldScreens.options, component: ComingSoonScreen },
  { name: CalendarScreen.allDayEvents, component: ComingSoonScreen },
  { name: CalendarScreen.chooseField, component: ComingSoonScreen },
  { name: CalendarScreen.recordListing, component: ComingSoonScreen },
  { name: ModalScreens.switchReport, component: SwitchReportModalNavigator, androidWithoutAnimation: true },
  { name: ModalScreens.dashboardTabsModal, component: ComingSoonScreen, androidWithoutAnimation: true },
  { name: ModalScreens.reportMenu, component: SolutionSettingsModalNavigator, androidWithoutAnimation: true },
  { name: ModalScreens.modifyFields, component: ModifyFields },
  { name: ModalScreens.selectFieldModal, component: SelectFieldModal },
  { name: SolutionScreens.applicationsList, component: ApplicationsList, androidWithoutAnimation: true },
  { name: RecordScreens.createRecord, component: CreateRecordModal, androidWithoutAnimation: true },
  { name: ModalScreens.sortModal, component: ComingSoonScreen },
  { name: ModalScreens.kanbanColumn, component: ComingSoonScreen },
  { name: ModalScreens.reportSettings, component: ComingSoonScreen },
  { name: SolutionScreens.viewTabs, component: ComingSoonScreen },
  { name: SolutionScreens.fieldToDisplay, component: ComingSoonScreen },
  { name: ModalScreens.fieldsToDisplayCoverImage, component: ComingSoonScreen },
  { name: SolutionScreens.spotlight, component: ComingSoonScreen },
  { name: SolutionScreens.column, component: ComingSoonScreen },
  { name: SolutionScreens.location, component: ComingSoonScreen },
  { name: ModalScreens.chooseField, component: ComingSoonScreen },
  { name: ModalScreens.filterModal, component: ComingSoonScreen },
  { name: ModalScreens.cardSizeModal, component: ComingSoonScreen },
  { name: ModalScreens.rowSizeModal, component: ComingSoonScreen },
  { name: ModalScreens.dateFieldChooseModal, component: ComingSoonScreen },
  { name: GeneralScreen.editRecord, component: EditRecordModal, androidWithoutAnimation: true },
  { name: RecordScreens.watchers, component: WatcherList },
  { name: RecordScreens.linkRecordEditor, component: RecordToLink },
  { name: RecordScreens.comments, component: ComingSoonScreen, androidWithoutAnimation: true },
  { name: ModalScreens.mapNavigator, component: ComingSoonScreen },
  { name: ModalScreens.subItemEdit, component: SubItemEdit, androidWithoutAnimation: true },
  { name: ModalScreens.subItemFieldAction, component: SubItemFieldAction },
  { name: ModalScreens.editColorPicker, component: EditColorPickerModal },
  { name: ModalScreens.myWorkGroupByModal, component: ComingSoonScreen },
  { name: ModalScreens.myWorkTaskModal, component: ComingSoonScreen },
  { name: GeneralScreen.userProfilePreview, component: ComingSoonScreen },
  { name: ModalScreens.activityHistory, component: ComingSoonScreen },
  { name: MyWorkTaskScreens.priority, component: ComingSoonScreen },
  { name: MyWorkTaskScreens.status, component: ComingSoonScreen },
  { name: MyWorkTaskScreens.solution, component: ComingSoonScreen },
  { name: MyWorkTaskScreens.assignee, component: ComingSoonScreen },
  { name: MyWorkTaskScreens.dueDate, component: ComingSoonScreen },
  { name: MyWorkTaskScreens.description, component: ComingSoonScreen },
  { name: ModalScreens.voteRecordModal, component: VoteSummary },
];
