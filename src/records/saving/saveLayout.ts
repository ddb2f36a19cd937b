import { RecordService } from '@/api/RecordService';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { StructureLayout } from '@/model/solutions/StructureLayout';
import { getStores } from '@/stores/getStores';
import { isEqual } from '@/utils/lists';

function showLayout(id: string, layout: StructureLayout) {
  const { applicationListStore, recordStore } = getStores();
  applicationListStore.updateStructureLayout(layout, id);
  recordStore.partialUpdateRecordModalCurrentApplication({ id, structure_layout: layout });
}

/**
 * Changes the form layout of a table for all members: optimistic update, rolled back on an error.
 *
 * @param edit applies the member's change to the stored layout, which others may have changed in the meantime
 */
export async function saveLayout(
  application: ApplicationModel,
  edit: (layout: StructureLayout) => StructureLayout,
): Promise<void> {
  const { id } = application;
  const { applications } = getStores().applicationListStore;
  const previous = (applications.get(id) ?? application).structure_layout;
  const layout = edit(previous);
  if (isEqual(layout, previous)) return;
  showLayout(id, layout);
  try {
    await RecordService.editSection(id, layout);
  } catch (error) {
    if (applications.get(id)?.structure_layout === layout) showLayout(id, previous);
    throw error;
  }
}
