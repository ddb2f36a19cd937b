import { PushNotificationsService } from '@/api/PushNotificationsService';
import { startLiveUpdates } from '@/live/startLiveUpdates';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { pressByKeys } from '@/platform/pressByKeys';
import { runRequestRecordsForReportSwitch, storeFiltersSnapshot } from '@/report-engine/filterSwitch';
import { SolutionsMyWork, SolutionsNotifications } from '@/ui/registers/workspaceParts';
import { workspace } from './laterScreens';

/** Everything that must be initialised before the first render. */
export function startUp(): void {
  PushNotificationsService.registerBackgroundHandler();
  ErrorReportingService.init();
  pressByKeys();
  startLiveUpdates({ storeFiltersSnapshot, runRequestRecordsForReportSwitch });
  // A tab may be opened before the later screens have loaded, so these are not in `fillRegisters`.
  SolutionsMyWork.fill(workspace.pick('SolutionsMyWork'));
  SolutionsNotifications.fill(workspace.pick('SolutionsNotifications'));
}
