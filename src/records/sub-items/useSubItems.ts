import { useEffect, useMemo, useState } from 'react';
import { FieldService } from '@/api/FieldService';
import { memberOf } from '@/fields/readValue';
import type { FieldModel } from '@/model/FieldModel';
import { Operator } from '@/model/Operator';
import type { RecordModel } from '@/model/RecordModel';
import { getSubItemsView } from '@/model/subItems';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { createRecordOrder } from '@/report-engine/pipeline/createRecordOrder';
import { compileFilter } from '@/report-engine/pipeline/filterRecords';
import { getSortOrder } from '@/report-engine/pipeline/orderRecords';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { getStores } from '@/stores/getStores';
import { useRecordForm } from '../form/RecordFormContext';
import { createSubItemsValue, getItems, type SubItem } from './SubItem';

function getContext({ params }: FieldModel, applicationId: string) {
  return { applicationId, structure: params.structure ?? [], stores: getStores() };
}

function sortItems(items: SubItem[], field: FieldModel, applicationId: string): SubItem[] {
  const rules = getSubItemsView(field).sort_data ?? [];
  const order = createRecordOrder(getSortOrder(rules, 'typed', getContext(field, applicationId)));
  return [...order(items as unknown as RecordModel[])] as unknown as SubItem[];
}

/** The items that the field's filter keeps out of sight. A filter on a column that is gone keeps none. */
function findHiddenIds(items: SubItem[], field: FieldModel, applicationId: string): ReadonlySet<string> {
  const condition = getSubItemsView(field).filter_data;
  const isKnown = field.params.structure?.some(({ slug }) => slug === condition?.field);
  const test =
    condition && isKnown
      ? compileFilter({ operator: Operator.And, conditions: [condition] }, getContext(field, applicationId))
      : undefined;
  const hidden = test ? items.filter((item) => !test(item as unknown as RecordModel)) : [];
  return new Set(hidden.map(({ id }) => id));
}

function dropEmptyValues(item: SubItem): SubItem {
  return Object.fromEntries(Object.entries(item).filter(([, value]) => value != null)) as SubItem;
}

/**
 * The items of a sub-items field, loaded and ordered when its control appears. The form keeps all of them, so
 * that a save loses none; what the filter hides is left out here. Call it inside `observer`.
 */
export function useSubItems(field: FieldModel, recordId: string) {
  const form = useRecordForm();
  const { applicationId } = useRecordModalData();
  const { slug } = field;
  // A change made before the items are there would be saved as the whole list.
  const [isLoading, setIsLoading] = useState(() => Boolean(recordId) && !form.isChanged(slug));
  const value = form.getValue(slug);
  const [hiddenIds, setHiddenIds] = useState(() => findHiddenIds(getItems(value), field, applicationId));

  useEffect(() => {
    if (!isLoading) return;
    let isLeft = false;
    const load = async () => {
      const record = await FieldService.fetchSubItems(applicationId, recordId, [slug]);
      if (isLeft) return;
      const items = sortItems(getItems(record[slug]).map(dropEmptyValues), field, applicationId);
      form.setStoredValues({ [slug]: createSubItemsValue(items) });
      setHiddenIds(findHiddenIds(items, field, applicationId));
      setIsLoading(false);
    };
    load().catch((error: unknown) => {
      void ErrorReportingService.captureException(error, { applicationId, recordId, field: slug });
      if (!isLeft && memberOf(form.getValue(slug), 'items')) setIsLoading(false);
    });
    return () => {
      isLeft = true;
    };
    // Once for each appearance of the control.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  const items = useMemo(() => getItems(value).filter(({ id }) => !hiddenIds.has(id)), [value, hiddenIds]);
  return {
    items,
    isLoading,
    remove(id: string) {
      const others = getItems(form.getValue(slug)).filter((item) => item.id !== id);
      form.setValue(slug, createSubItemsValue(others));
    },
  };
}
