import { computedFn } from 'mobx-utils';
import { objectsIn } from '@/fields/readValue';
import { FieldType } from '@/model/fields/FieldType';
import { isRecordDeleted, type RecordModel } from '@/model/records/RecordModel';
import { getStores } from '@/stores/getStores';
import { isEmpty } from '@/utils/isEmpty';
import { checkIfValueEmpty } from './checkIfValueEmpty';

export interface UniqueScope {
  applicationId: string;
  /** The record being edited, whose own value is allowed; empty string while creating one. */
  recordId: string;
  /** Set for a linked record, which is compared with the records that the record picker has loaded. */
  linkedApplicationId: string;
  /** Set for an item of a record, which is compared with the other items only. */
  getOtherItems?: () => readonly Readonly<Record<string, unknown>>[];
}

/** E-mail fields and values with parts are compared as a whole; all others as case-insensitive text. */
function getKey(fieldType: FieldType, value: unknown): string {
  const isWhole = fieldType === FieldType.emailfield || objectsIn(value).length > 0;
  return isWhole ? JSON.stringify(value) : String(value).trim().toLowerCase();
}

function getNeighbours(
  fieldType: FieldType,
  applicationId: string,
  isLinked: boolean,
): readonly RecordModel[] {
  const { recordStore, solutionRecordsStore } = getStores();
  if (!isLinked || fieldType === FieldType.emailfield) {
    return solutionRecordsStore.availableRecords(applicationId);
  }
  return (recordStore.recordModalBulkRecord.get(applicationId) ?? []).filter(
    (record) => !isRecordDeleted(record),
  );
}

/** Computed once per field while a form observes it, and again when the records change. */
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

/** Whether another record of the application, or another item of the list, already has the value. */
export function checkValueForUnique(
  slug: string,
  value: unknown,
  fieldType: FieldType,
  { applicationId, recordId, linkedApplicationId, getOtherItems }: UniqueScope,
): boolean {
  if (typeof value === 'number' ? value === 0 : isEmpty(value)) return false;
  // Other clients also store an empty value as a list or an object without content.
  if (checkIfValueEmpty(fieldType, value)) return false;
  const key = getKey(fieldType, value);
  if (getOtherItems)
    return getOtherItems().some((item) => item[slug] && getKey(fieldType, item[slug]) === key);
  const isLinked = linkedApplicationId !== '';
  return getTakenKeys(slug, fieldType, applicationId, recordId, isLinked).has(key);
}
