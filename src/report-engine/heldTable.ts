import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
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
  const { previousFieldsWindow, previousFilterWindow } = fromFilterStore.getFromFilterState(reportId);
  if (previousFilterWindow.new_filters?.conditions.length) return false;
  // Never true of a dashboard, which loads only what its widgets show.
  if (!solutionRecordsStore.hasRecordsOfReport(applicationId, reportId)) return false;
  const { structure } = applicationListStore.getCurrentApplication(applicationId);
  return holdsOtherFields(
    solutionRecordsStore.getRecords(applicationId),
    structure,
    previousFieldsWindow.visibleFields,
  );
}

/**
 * The platform may send only the fields that a report displays. Single records prove nothing: they may lack values, and
 * pushed ones have all fields.
 */
function holdsOtherFields(
  records: readonly RecordModel[],
  structure: readonly FieldModel[],
  displayed: readonly string[],
): boolean {
  const others = structure.filter(
    ({ slug, params }) => !params.system && slug !== 'title' && !displayed.includes(slug),
  );
  const complete = records.filter((record) => others.some(({ slug }) => slug in record));
  return others.length === 0 || complete.length > records.length / 2;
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
