import { useEffect, useMemo, useState } from 'react';
import { FieldService } from '@/api/FieldService';
import type { SubItem } from '@/fields/configs/SubItemsFieldConfig';
import type { FieldModel } from '@/model/fields/FieldModel';
import { getSubItemsView, mapFilterAvailableFields } from '@/model/fields/subItems';
import type { RecordModel } from '@/model/records/RecordModel';
import { Operator } from '@/model/reports/Operator';
import { createRecordOrder } from '@/report-engine/pipeline/createRecordOrder';
import { compileFilter } from '@/report-engine/pipeline/filterRecords';
import { getSortOrder } from '@/report-engine/pipeline/orderRecords';
import { getStores } from '@/stores/getStores';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useLoad } from '@/ui/hooks/useLoad';
import { useRecordForm } from '../form/RecordFormContext';
import { loadLinksOf } from '../linked-records/loadLinksOf';
import { createSubItemsValue, getItems, hasAllItems } from './subItemsValue';

/** Sorts the items by the field's settings, and filters them. */
function arrangeItems(
  items: readonly SubItem[],
  field: FieldModel,
  applicationId: string,
  loadedIds: ReadonlySet<string>,
): SubItem[] {
  const { filter_data: condition, sort_data: rules } = getSubItemsView(field);
  const { structure = [] } = field.params;
  const context = { applicationId, structure, stores: getStores() };
  // Ignore a filter on a column that was deleted, or has a type without filters now.
  const isKnown = mapFilterAvailableFields(structure).some(({ slug }) => slug === condition?.field);
  const test =
    condition && isKnown
      ? compileFilter({ operator: Operator.And, conditions: [condition] }, context, { judgesMissing: true })
      : undefined;
  const shown = (items as unknown as RecordModel[]).filter(
    // Keep newly added items visible, even if they do not match the filter.
    (item) => !test || !loadedIds.has(item.id) || test(item),
  );
  const order = createRecordOrder(getSortOrder(rules ?? [], context));
  return order(shown) as unknown as SubItem[];
}

function dropEmptyValues(item: SubItem): SubItem {
  return Object.fromEntries(Object.entries(item).filter(([, value]) => value != null)) as SubItem;
}

const getIds = (items: readonly SubItem[]) => new Set(items.map(({ id }) => id));

/**
 * The items of a sub-items field, loaded when its control mounts. The form keeps all items in their stored
 * order, so that saving loses none: sorting and filtering affect only the display.
 */
export function useSubItems(field: FieldModel, recordId: string) {
  const form = useRecordForm();
  const { applicationId } = useRecordModalData();
  const { slug } = field;
  // Block changes until the items have loaded, because a change is saved as the whole list.
  const [isNeeded] = useState(() => Boolean(recordId) && !form.isChanged(slug));
  const value = form.getValue(slug);
  const [loadedIds, setLoadedIds] = useState(() => getIds(getItems(value)));

  const { isLoading, hasFailed } = useLoad(
    isNeeded ? recordId : undefined,
    () => FieldService.fetchSubItems(applicationId, recordId, [slug]),
    (record) => {
      const items = getItems(record[slug]).map(dropEmptyValues);
      form.setStoredValues({ [slug]: createSubItemsValue(items) });
      setLoadedIds(getIds(items));
    },
  );

  const items = useMemo(
    () => arrangeItems(getItems(value), field, applicationId, loadedIds),
    [value, field, applicationId, loadedIds],
  );
  useEffect(
    () => loadLinksOf(items, field.params.structure ?? [], applicationId),
    [items, field, applicationId],
  );
  return {
    items,
    isLoading: isLoading || (hasFailed && !hasAllItems(value)),
    remove(id: string) {
      const others = getItems(form.getValue(slug)).filter((item) => item.id !== id);
      form.setValue(slug, createSubItemsValue(others));
    },
  };
}
