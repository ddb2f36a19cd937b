import { addBulkRecordsByRecordIds } from '@/cells/parts/lookupLoads';
import { flatList, plainText } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { getStores } from '@/stores/getStores';

/**
 * Loads the records to which sub-items or linked records link, unless their table has loaded them. The record form loads
 * only those to which its own fields link.
 */
export function loadLinksOf(
  items: readonly Readonly<Record<string, unknown>>[],
  fields: readonly FieldModel[],
  applicationId: string,
) {
  const { recordStore } = getStores();
  for (const { slug, params } of fields) {
    const { linked_application: target } = params;
    if (!target) continue;
    const ids = flatList(items.map((item) => item[slug])).map(plainText);
    const missing = ids.filter((id) => id && !recordStore.getRelatedRecord(applicationId, id));
    addBulkRecordsByRecordIds(recordStore, missing, target);
  }
}
