import type { RecordModel } from '@/model/records/RecordModel';
import type { ReportModel } from '@/model/reports/ReportModel';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';

interface RecordFormRouteParams {
  /** The key of the form's entry in the record store. */
  modalKey: string;
  applicationId: string;
  solution: SolutionModel;
  /** The report that the form was opened from. */
  currentReport?: ReportModel;
  /** Set when the form was opened from a linked-record field of another record. */
  linkedApplicationId?: string;
  plenxContext: SolutionIdContextValue;
  /** Called after a successful save, instead of navigating back. */
  onClose?: () => void;
}

export interface EditRecordRouteParams extends RecordFormRouteParams {
  /** Only its id is needed: the form loads the record. */
  currentRecord: Pick<RecordModel, 'id'> & Partial<RecordModel>;
  /** The comment to open together with the form. */
  commentId?: string;
  /** Set when opened from a notification or from the member's work. */
  fromNotifications?: boolean;
}

export interface CreateRecordRouteParams extends RecordFormRouteParams {
  /** Receives the new record when it belongs to the linked application. */
  onCreate?: (record: RecordModel) => void;
  /** The new record links back to this one in the field `symmetricFieldSlug`. */
  parentRecordId?: string;
  symmetricFieldSlug?: string;
  /** Initial values, by slug, in place of the fields' default values. */
  values?: Readonly<Record<string, unknown>>;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    editRecord: EditRecordRouteParams;
    createRecord: CreateRecordRouteParams;
  }
}
