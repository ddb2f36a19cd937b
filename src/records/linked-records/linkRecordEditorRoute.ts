import type { FieldModel } from '@/model/fields/FieldModel';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';
import type { RecordForm } from '../form/RecordForm';

export interface LinkRecordEditorRouteParams {
  /** Names the application of the record that links. */
  plenxContext: SolutionIdContextValue;
  formMethods: RecordForm;
  applicationId: string;
  /** The record that links; empty while it is being created. */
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
