import { PushNotificationsService } from '@/api/PushNotificationsService';
import { startLiveUpdates } from '@/live/startLiveUpdates';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { pressByKeys } from '@/platform/pressByKeys';
import { runRequestRecordsForReportSwitch, storeFiltersSnapshot } from '@/report-engine/filterSwitch';

/** Everything that must be initialised before the first render. */
export function startUp(): void {
  PushNotificationsService.registerBackgroundHandler();
  ErrorReportingService.init();
  pressByKeys();
  startLiveUpdates({ storeFiltersSnapshot, runRequestRecordsForReportSwitch });
}
