import { addHandlers } from './addHandlers';
import { reportReloading } from './reportReloading';
import { webSocketClient } from './webSocketClient';

/** Called once, when the app starts, with what loads a report's records again. */
export function startLiveUpdates(
  reports: Pick<typeof reportReloading, 'storeFiltersSnapshot' | 'runRequestRecordsForReportSwitch'>,
): void {
  Object.assign(reportReloading, reports);
  addHandlers();
  void webSocketClient.initWebSockets();
}
