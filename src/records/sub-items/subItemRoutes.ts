import type { FieldModel } from '@/model/fields/FieldModel';
import type { Actions } from '@/model/fields/subItems';
import type { SortDirection } from '@/model/reports/SortDirection';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';
import type { RecordForm } from '../form/RecordForm';

export interface SubItemEditRouteParams {
  plenxContext: SolutionIdContextValue;
  /** The record's form, which contains the list of items. */
  formMethods: RecordForm;
  field: FieldModel;
  /** Empty string while creating the record. */
  recordId: string;
  /**
   * The key of this screen's own entry in the record store, so that it does not share edit modals with the
   * record's form.
   */
  modalKey: string;
  /** The key of the record's form. */
  formKey: string;
  applicationId: string;
  solution: SolutionModel;
  /** The id of the item to edit; undefined for a new one. */
  editModalId?: string;
  /** The item's index in the displayed list. */
  position: number;
}

export interface SubItemFieldActionRouteParams {
  plenxContext: SolutionIdContextValue;
  /** Whether it was opened from the settings of an unsaved field. */
  isOnCreateField: boolean;
  removeAvailable: boolean;
  /** Whether it is a part of a compound column, which can be hidden but not deleted. */
  isPart: boolean;
  sortDirection?: SortDirection;
  sortTitles: { asc: { title: string }; desc: { title: string } };
  shouldDisplayFilter: boolean;
  parentFieldName: string;
  targetFieldName: string;
  /** Called before the screen closes. */
  handleAction: (action: Actions) => void;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    subItemEdit: SubItemEditRouteParams;
    subItemFieldAction: SubItemFieldActionRouteParams;
  }
}
