import { PushNotificationsService } from '@/api/PushNotificationsService';
import { navigationRef } from '@/navigation/navigationRef';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { ignoreStrayClicks } from '@/platform/ignoreStrayClicks';
import { keepFocusInPlace } from '@/platform/keepFocusInPlace';
import { pressByKeys } from '@/platform/pressByKeys';
import { scrollByWheel } from '@/platform/scrollByWheel';
import { SolutionsMyWork, SolutionsNotifications } from '@/ui/registers/workspaceParts';
import { workspace } from './laterScreens';

/** Everything that must be initialised before the first render. */
export function startUp(): void {
  PushNotificationsService.registerBackgroundHandler();
  ErrorReportingService.init();
  PushNotificationsService.deleteOldToken().catch(() => undefined); // The next registration tries it again.
  pressByKeys();
  ignoreStrayClicks(() => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined));
  keepFocusInPlace();
  scrollByWheel();
  // A tab may be opened before the later screens have loaded, so these are not in `fillRegisters`.
  SolutionsMyWork.fill(workspace.pick('SolutionsMyWork'));
  SolutionsNotifications.fill(workspace.pick('SolutionsNotifications'));
}
