import type { FieldModel } from '@/model/fields/FieldModel';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';
import type { RecordForm } from '../form/RecordForm';

export interface LinkRecordEditorRouteParams {
  /** The context with the application of the record that is being edited. */
  plenxContext: SolutionIdContextValue;
  formMethods: RecordForm;
  applicationId: string;
  /** The record that is being edited; empty string while creating it. */
  recordId: string;
  modalKey: string;
  solution: SolutionModel;
  field: FieldModel;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    linkRecordEditor: LinkRecordEditorRouteParams;
  }
}
