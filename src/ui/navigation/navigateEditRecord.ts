import type { ApplicationModel } from '@/model/ApplicationModel';
import { initialRecordModalData } from '@/model/RecordModalData';
import type { RecordModel } from '@/model/RecordModel';
import type { ReportModel } from '@/model/ReportModel';
import type { SolutionModel } from '@/model/SolutionModel';
import { navigate, push } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';

export interface EditRecordRouteParams {
  /** The key of the record screen's entry in the record store. */
  modalKey: string;
  /** Only its id is needed: the screen loads the record. */
  currentRecord: Pick<RecordModel, 'id'> & Partial<RecordModel>;
  applicationId: string;
  solution: SolutionModel;
  currentReport?: ReportModel;
  /** Set when the record was opened from a linked-record field of another one. */
  linkedApplicationId?: string;
  plenxContext: SolutionIdContextValue;
  /** A comment to show at once. */
  commentId?: string;
  fromNotifications?: boolean;
  /** Runs after a successful save instead of going back. */
  onClose?: () => void;
}

type NavigationMethod = 'navigate' | 'push';

/** Opens the record screen; `openRecord` also makes the entry that it needs. */
export function navigateEditRecord(params: EditRecordRouteParams, method: NavigationMethod = 'navigate') {
  try {
    (method === 'push' ? push : navigate)(GeneralScreen.editRecord, params);
  } catch (error) {
    void ErrorReportingService.captureException(error, { recordId: params.currentRecord.id });
  }
}

let openedRecordScreens = 0;

/** A key for the entry of a record screen, unique within the running app. */
export function createModalKey(): string {
  openedRecordScreens += 1;
  return String(openedRecordScreens);
}

/** Opens a record of the application in a record screen of its own. */
export function openRecord(
  application: ApplicationModel,
  params: Omit<EditRecordRouteParams, 'modalKey' | 'applicationId'>,
  method?: NavigationMethod,
) {
  const modalKey = createModalKey();
  getStores().recordStore.setRecordModals(modalKey, {
    ...initialRecordModalData,
    isLoading: false,
    currentApplication: application,
  });
  navigateEditRecord({ ...params, applicationId: application.id, modalKey }, method);
}
