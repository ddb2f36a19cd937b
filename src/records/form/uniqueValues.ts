import { computedFn } from 'mobx-utils';
import { FieldType } from '@/model/fields/FieldType';
import { isRecordDeleted, type RecordModel } from '@/model/records/RecordModel';
import { getStores } from '@/stores/getStores';
import { isEmpty } from '@/utils/isEmpty';

export interface UniqueScope {
  applicationId: string;
  /** The record being edited, which may keep its own value; none while creating. */
  recordId: string;
  /** Set for a linked record, whose neighbours are what the record picker has loaded. */
  linkedApplicationId: string;
}

/** Addresses are compared as a whole list; everything else as a text, whatever its case. */
function getKey(fieldType: FieldType, value: unknown): string {
  return fieldType === FieldType.emailfield
    ? JSON.stringify(value)
    : String(value).trim().toLocaleLowerCase();
}

function getNeighbours(
  fieldType: FieldType,
  applicationId: string,
  isLinked: boolean,
): readonly RecordModel[] {
  const { recordStore, solutionRecordsStore } = getStores();
  if (fieldType === FieldType.emailfield) return solutionRecordsStore.getRecords(applicationId);
  if (!isLinked) return solutionRecordsStore.availableRecords(applicationId);
  return (recordStore.recordModalBulkRecord.get(applicationId) ?? []).filter(
    (record) => !isRecordDeleted(record),
  );
}

/** Made once per field while a form shows it, and again when the records change. */
const getTakenKeys = computedFn(
  (slug: string, fieldType: FieldType, applicationId: string, recordId: string, isLinked: boolean) => {
    const keys = new Set<string>();
    for (const record of getNeighbours(fieldType, applicationId, isLinked)) {
      const value = record[slug];
      if (value && record.id !== recordId) keys.add(getKey(fieldType, value));
    }
    return keys;
  },
);

/** Whether another record of the application holds the value already. */
export function checkValueForUnique(
  slug: string,
  value: unknown,
  fieldType: FieldType,
  { applicationId, recordId, linkedApplicationId }: UniqueScope,
): boolean {
  if (typeof value === 'number' ? value === 0 : isEmpty(value)) return false;
  const isLinked = linkedApplicationId !== '';
  const taken = getTakenKeys(slug, fieldType, applicationId, recordId, isLinked);
  return taken.has(getKey(fieldType, value));
}
