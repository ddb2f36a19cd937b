import type { SheetParams } from '@/stores/SolutionIdContext';
import type { EditRecordRouteParams } from '@/ui/navigation/recordRoutes';
import type { RecordForm } from './form/RecordForm';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    watchers: SheetParams & { recordId: string };
    recordMenuModal: EditRecordRouteParams & { form: RecordForm };
    modifyFields: EditRecordRouteParams;
    /** The votes that the field store holds as `voteModalSummary`. */
    voteRecordModal: SheetParams;
  }
}
