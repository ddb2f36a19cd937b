import { provideLoadBeneathPushes } from '@/stores/changeStored';
import { addHandlers } from './addHandlers';
import { loadBeneathPushes } from './loadBeneathPushes';
import { provideMissingLoaders } from './provideMissingLoaders';
import { reportReloading } from './reportReloading';

/**
 * Call once, before a workspace opens, with the functions that reload a report's records. The WebSocket connects when
 * the workspace's details are loaded.
 */
export function startLiveUpdates(
  reports: Pick<typeof reportReloading, 'storeFiltersSnapshot' | 'runRequestRecordsForReportSwitch'>,
): void {
  Object.assign(reportReloading, reports);
  provideLoadBeneathPushes(loadBeneathPushes);
  provideMissingLoaders();
  addHandlers();
}
