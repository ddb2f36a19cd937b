import { getStores } from '@/stores/getStores';
import { findMatching, noteLoadedSettings, readSnapshot } from './filterSwitch';

// The reports of a table share its records. When one without a filter has loaded them, the next report is shown while its
// own load is still running: a large table takes seconds on a slow connection.

/**
 * Whether the report on screen has loaded the whole table, and all of it is still there. Pushed changes keep it up to
 * date.
 */
export function holdsWholeTable(applicationId: string, reportId: string): boolean {
  const { applicationListStore, fromFilterStore, solutionRecordsStore, solutionStore } = getStores();
  if (solutionStore.isLoading || solutionStore.hasFailedToLoad) return false;
  // Dashboards load only what their widgets show.
  if (!solutionRecordsStore.reportRecordMaps.has(reportId)) return false;
  const { new_filters: filter } = fromFilterStore.getFromFilterState(reportId).previousFilterWindow;
  if (filter?.conditions.length) return false;
  if (!solutionRecordsStore.hasRecordsOfReport(applicationId, reportId)) return false;
  // The platform may leave out fields that the report does not display.
  const { structure } = applicationListStore.getCurrentApplication(applicationId);
  const records = solutionRecordsStore.getRecords(applicationId);
  return records.every((record) => structure.every(({ slug }) => slug in record));
}

/** Reduces the whole table to the records of the next report, as the platform does. */
export function showHeldRecords(applicationId: string, reportId: string): void {
  const { solutionRecordsStore } = getStores();
  const held = solutionRecordsStore.getRecords(applicationId);
  const records = findMatching(held, applicationId, reportId);
  if (records.length < held.length) solutionRecordsStore.setRecords(applicationId, records);
  solutionRecordsStore.setRecordsForReport(reportId, records);
  noteLoadedSettings(reportId, readSnapshot(reportId));
}
