import type { RecordModel } from '@/model/records/RecordModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { captureInvalidDataValidation } from './payloadValidation';

export function isRecord(value: unknown): value is RecordModel {
  return typeof value === 'object' && value !== null && typeof (value as RecordModel).id === 'string';
}

/**
 * The records of a response, without items that are none. A missing list counts as empty. Checks no values: a table may
 * have millions of them, and each field type copes with any value.
 */
export function readRecords(values: unknown): RecordModel[] {
  if (!Array.isArray(values)) return [];
  if (values.every(isRecord)) return values;
  const records = values.filter(isRecord);
  const reports = [`${values.length - records.length} items are no records`];
  captureInvalidDataValidation({ dataValidationScope: DataValidationScope.Record, reports });
  return records;
}
