/*
 * Gathers screens that open from the tabs into the chunk that `laterScreens` loads as `workspace`,
 * and fills the registers that components in it may draw on. The name of an export is the key by
 * which `workspace.pick` finds the component, so the two have to be renamed together.
 */
import { fillRegisters } from './fillRegisters';

export { EditColorPickerModal } from '@/records/colors/EditColorPickerModal';
export { CreateRecordModal } from '@/records/CreateRecordModal';
export { EditRecordModal } from '@/records/EditRecordModal';
export { WatcherList } from '@/records/header/WatcherList';
export { ModifyFields } from '@/records/layout-editing/ModifyFields';
export { LinkedRecordSettingsModal } from '@/records/linked-records/LinkedRecordSettingsModal';
export { RecordToLink } from '@/records/linked-records/RecordToLink';
export { RecordMenuModal } from '@/records/menu/RecordMenuModal';
export { SubItemEdit } from '@/records/sub-items/SubItemEdit';
export { SubItemFieldAction } from '@/records/sub-items/SubItemFieldAction';
export { VoteSummary } from '@/records/votes/VoteSummary';
export { SolutionSettingsModalNavigator } from '@/reports/options/SolutionSettingsModalNavigator';
export { FilterModal } from '@/reports/settings/filter/FilterModal';
export { SortModal } from '@/reports/settings/sort/SortModal';
export { SwitchReportModalNavigator } from '@/reports/switch-report/SwitchReportModalNavigator';
export { MoreNavigation } from '@/solutions/more/MoreNavigation';
export { SolutionViews } from '@/solutions/screen/SolutionViews';
export { ModalChangeColor } from '@/solutions/settings/look/ModalChangeColor';
export { EditSolution } from '@/solutions/settings/menu/EditSolution';
export { SolutionAdd } from '@/solutions/settings/SolutionAdd';
export { ApplicationsList } from '@/solutions/settings/tables/ApplicationsList';
export { SolutionTemplateList } from '@/solutions/templates/SolutionTemplateList';
export { SelectFieldModal } from '@/ui/field-picker/SelectFieldModal';
export { FilePreviewScreen } from '@/ui/files/preview/FilePreviewScreen';
export { ModalAvatarView } from '@/ui/files/preview/ModalAvatarView';

// The imports above are evaluated first, so the components exist by now. The `import()` of this
// chunk resolves only after this call, so its screens find the registers filled. An error thrown
// here would make the whole chunk fail to load.
fillRegisters();
