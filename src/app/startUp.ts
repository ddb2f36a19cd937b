import { PushNotificationsService } from '@/api/PushNotificationsService';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { fillRegisters } from './fillRegisters';

/** What must stand before anything is drawn. */
export function startUp(): void {
  PushNotificationsService.registerBackgroundHandler();
  ErrorReportingService.init();
  fillRegisters();
}
