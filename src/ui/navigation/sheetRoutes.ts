import type { FieldModel } from '@/model/fields/FieldModel';
import type { FilterGroupModel } from '@/model/reports/filterTree';
import type { ReportView } from '@/model/reports/ReportView';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import type { ViewControlType } from '@/model/reports/ViewControlType';
import type { SheetParams } from '@/stores/SolutionIdContext';
import type { ModalHeaderProps } from '../sheets/ModalHeader';
import type { EditRecordRouteParams } from './recordRoutes';

// The sheets that several features open, or one opens for another. Other routes are declared beside their screens.

interface EditorParams extends SheetParams {
  title: string;
  headerLeftButton: ModalHeaderProps['leftComponent'];
  headerRightButton: ModalHeaderProps['rightComponent'];
  hasClearButton: boolean;
}

/** The editor of sort and group rules. It saves nothing itself. */
export interface SortModalRouteParams extends EditorParams {
  type: ViewControlType;
  /** The fields that rules may use. */
  fieldsStructure: readonly FieldModel[];
  sortFields: SortRuleModel[];
  abilityToAddNewSort: boolean;
  /** No limit without it. */
  maxCountSorts?: number;
  /** Stands on the disabled add button once the limit is reached. */
  limitErrorMessage?: string;
  /** The editor closes when it has finished. */
  onSubmit: (rules: SortRuleModel[]) => void | Promise<void>;
}

/** The editor of filter conditions. It saves nothing itself. */
export interface FilterModalRouteParams extends EditorParams {
  /** The fields that conditions may use. */
  fieldStructure: readonly FieldModel[];
  filterData?: FilterGroupModel;
  /** The value of a condition whose field was changed; else null. */
  defaultFilterValue?: unknown;
  abilityToAddNewFilter: boolean;
  shouldDisplayComparisons: boolean;
  /** Without it no condition can be added. */
  maxCountFilters?: number;
  /** Whether a yes/no condition offers "all choices". */
  allChoicesSelectAvailable?: boolean;
  onSubmit: (filter: FilterGroupModel) => void | Promise<void>;
}

/** The editor of a list of shown fields. It saves nothing itself. */
export interface FieldsToDisplayRouteParams extends SheetParams {
  /** Slugs in order; a part of a compound field is named by both slugs, joined by a dot. */
  visibleFields: string[];
  structure: readonly FieldModel[];
  onDone: (visibleFields: string[], fields: FieldModel[]) => void | Promise<void>;
}

/** Set by the sheet of new reports: the chosen field goes into a new report of this kind. */
interface NewReportParams extends SheetParams {
  createReportType?: ReportView;
  folderId?: string;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** The profile of the member store's `selectedMemberId`: open it with `useOpenProfile`. */
    UserProfilePreview: SheetParams;
    UserProfile: undefined;
    /** With a `commentId` alone it shows the comments of the record store's current record. */
    comments: Partial<EditRecordRouteParams> & SheetParams;
    ActivityHistoryModal: EditRecordRouteParams;
    sortModal: SortModalRouteParams;
    filterModal: FilterModalRouteParams;
    FieldsToDisplay: FieldsToDisplayRouteParams;
    Location: NewReportParams;
    dateFieldChooseModal: NewReportParams;
  }
}
