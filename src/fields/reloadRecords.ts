import { RecordService } from '@/api/RecordService';
import { getStores } from '@/stores/getStores';

/** Fetches the values that the platform has just worked out for a new field. */
export async function reloadRecords(applicationId: string): Promise<void> {
  const { items } = await RecordService.fetchRecordsByApplicationId(applicationId);
  getStores().solutionRecordsStore.setRecords(applicationId, items);
}
