import { RecordService } from '@/api/RecordService';
import { getStores } from '@/stores/getStores';

/** Loads the values that the server has calculated for a new field. */
export async function reloadRecords(applicationId: string): Promise<void> {
  const { items } = await RecordService.fetchRecordsByApplicationId(applicationId);
  getStores().solutionRecordsStore.setRecords(applicationId, items);
}
