import { RecordService } from '@/api/RecordService';
import { getStores } from '@/stores/getStores';

/** Loads the values that the server has calculated for a new field: for the records that are here, only what they lack. */
export async function reloadRecords(applicationId: string): Promise<void> {
  const { applicationListStore, solutionRecordsStore } = getStores();
  const held = solutionRecordsStore.getRecords(applicationId);
  const { structure } = applicationListStore.getCurrentApplication(applicationId);
  const missing = structure.flatMap(({ slug }) => (held.some((record) => slug in record) ? [] : slug));
  if (held.length === 0 || missing.length === 0) {
    const { items } = await RecordService.fetchRecordsByApplicationId(applicationId);
    return solutionRecordsStore.setRecords(applicationId, items);
  }
  const fields = ['id', 'application_id', ...missing];
  const { items } = await RecordService.fetchRecordsByApplicationId(applicationId, { fields });
  // The view may not show all records.
  const shown = items.filter(({ id }) => solutionRecordsStore.getRecord(applicationId, id));
  return solutionRecordsStore.mergeRecords(applicationId, shown);
}
