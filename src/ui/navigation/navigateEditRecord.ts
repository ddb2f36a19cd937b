import { navigate, push } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import type { EditRecordRouteParams } from './recordRoutes';

export type NavigationMethod = 'navigate' | 'push';

/**
 * Opens the form of a record whose entry is already in the record store; usually `openRecordForm` is the one
 * to call.
 */
export function navigateEditRecord(params: EditRecordRouteParams, method: NavigationMethod = 'navigate') {
  try {
    (method === 'push' ? push : navigate)(GeneralScreen.editRecord, params);
  } catch (error) {
    void ErrorReportingService.captureException(error, { recordId: params.currentRecord.id });
  }
}
