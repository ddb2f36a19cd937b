import { addHandlers } from './addHandlers';
import { reportReloading } from './reportReloading';
import { webSocketClient } from './webSocketClient';

/** Call once at start-up, with the functions that reload a report's records. */
export function startLiveUpdates(
  reports: Pick<typeof reportReloading, 'storeFiltersSnapshot' | 'runRequestRecordsForReportSwitch'>,
): void {
  Object.assign(reportReloading, reports);
  addHandlers();
  void webSocketClient.initWebSockets();
}
