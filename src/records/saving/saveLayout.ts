import { RecordService } from '@/api/RecordService';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { getStores } from '@/stores/getStores';

function showLayout(id: string, layout: StructureLayout) {
  const { applicationListStore, recordStore } = getStores();
  applicationListStore.updateStructureLayout(layout, id);
  recordStore.partialUpdateRecordModalCurrentApplication({ id, structure_layout: layout });
}

/** Changes the form layout of a table for all members: optimistic update, rolled back on an error. */
export async function saveLayout(
  { id, structure_layout: previous }: ApplicationModel,
  layout: StructureLayout,
): Promise<void> {
  showLayout(id, layout);
  try {
    await RecordService.editSection(id, layout);
  } catch (error) {
    showLayout(id, previous);
    throw error;
  }
}
