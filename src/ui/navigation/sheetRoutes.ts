import type { FieldModel } from '@/model/fields/FieldModel';
import type { FilterGroupModel } from '@/model/reports/filterTree';
import type { ReportView } from '@/model/reports/ReportView';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import type { ViewControlType } from '@/model/reports/ViewControlType';
import type { SheetParams } from '@/stores/SolutionIdContext';
import type { ModalHeaderProps } from '../sheets/ModalHeader';
import type { EditRecordRouteParams } from './recordRoutes';

// The parameters of sheets that are opened by several features or across features. Other routes are declared
// beside their screens.

interface EditorParams extends SheetParams {
  title: string;
  headerLeftButton: ModalHeaderProps['leftComponent'];
  headerRightButton: ModalHeaderProps['rightComponent'];
  hasClearButton: boolean;
}

/** The editor of sort and group rules. The caller saves the result. */
export interface SortModalRouteParams extends EditorParams {
  type: ViewControlType;
  /** The fields that rules may use. */
  fieldsStructure: readonly FieldModel[];
  sortFields: SortRuleModel[];
  abilityToAddNewSort: boolean;
  /** Unlimited by default. */
  maxCountSorts?: number;
  /** Shown in place of the "add" button when the limit is reached. */
  limitErrorMessage?: string;
  /** Whether the caller edits a draft that is saved later. Then "Done" also confirms the rule that is suggested first. */
  isDraft?: boolean;
  /** The editor closes when the returned promise has resolved. */
  onSubmit: (rules: SortRuleModel[]) => void | Promise<void>;
}

/** The editor of filter conditions. The caller saves the result. */
export interface FilterModalRouteParams extends EditorParams {
  /** Returns the fields that conditions may use. The editor observes them: others can change them while it is open. */
  getFields: () => readonly FieldModel[];
  filterData?: FilterGroupModel;
  /** The value of a condition after its field was changed; null by default. */
  defaultFilterValue?: unknown;
  abilityToAddNewFilter: boolean;
  shouldDisplayComparisons: boolean;
  /** Without it, conditions cannot be added. */
  maxCountFilters?: number;
  /** Whether a yes/no condition offers "all choices". */
  allChoicesSelectAvailable?: boolean;
  onSubmit: (filter: FilterGroupModel) => void | Promise<void>;
}

/** The editor of a list of displayed fields. The caller saves the result. */
export interface FieldsToDisplayRouteParams extends SheetParams {
  /** The slugs in order; for a nested field, both slugs joined by a dot. */
  visibleFields: string[];
  structure: readonly FieldModel[];
  onDone: (visibleFields: string[], fields: FieldModel[]) => void | Promise<void>;
}

/** Set when creating a report: the selected field is used in a new report of this kind. */
interface NewReportParams extends SheetParams {
  createReportType?: ReportView;
  folderId?: string;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** The profile of the member store's `selectedMemberId`: open it with `useOpenProfile`. */
    UserProfilePreview: SheetParams;
    UserProfile: undefined;
    /** Without a record, shows the comments of the record store's current one. */
    comments: Partial<EditRecordRouteParams> & SheetParams;
    ActivityHistoryModal: EditRecordRouteParams;
    sortModal: SortModalRouteParams;
    filterModal: FilterModalRouteParams;
    FieldsToDisplay: FieldsToDisplayRouteParams;
    Location: NewReportParams;
    dateFieldChooseModal: NewReportParams;
  }
}
