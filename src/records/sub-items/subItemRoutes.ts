import type { FieldModel } from '@/model/fields/FieldModel';
import type { Actions } from '@/model/fields/subItems';
import type { SortDirection } from '@/model/reports/SortDirection';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';
import type { RecordForm } from '../form/RecordForm';

export interface SubItemEditRouteParams {
  plenxContext: SolutionIdContextValue;
  /** The record's form, which holds the list of items. */
  formMethods: RecordForm;
  field: FieldModel;
  /** Empty while the record is being created. */
  recordId: string;
  /** The key of an entry of the screen's own, so that its edit modals are not the record's. */
  modalKey: string;
  applicationId: string;
  solution: SolutionModel;
  /** The item to change; none for a new one. */
  editModalId?: string;
  /** The item's place in the list as the member sees it, from 0. */
  position: number;
}

export interface SubItemFieldActionRouteParams {
  plenxContext: SolutionIdContextValue;
  /** Opened from the settings of a field that is not saved yet. */
  isOnCreateField: boolean;
  removeAvailable: boolean;
  sortDirection?: SortDirection;
  sortTitles: { asc: { title: string }; desc: { title: string } };
  shoutDisplayFilter: boolean;
  parentFieldName: string;
  targetFieldName: string;
  /** Runs before the screen closes. */
  handleAction: (action: Actions) => void;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    subItemEdit: SubItemEditRouteParams;
    subItemFieldAction: SubItemFieldActionRouteParams;
  }
}
