import * as v from 'valibot';
import type { RecordModel } from '@/model/records/RecordModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { captureInvalidDataValidation } from './payloadValidation';
import { readBody } from './repairs';

// Only records are checked, not their values: a table may have millions of them, and each field type copes with any.

export function isRecord(value: unknown): value is RecordModel {
  return typeof value === 'object' && value !== null && typeof (value as RecordModel).id === 'string';
}

/** The only record of a response. */
export function readRecord(value: unknown): RecordModel {
  if (!isRecord(value)) throw new TypeError('Expected a record from the server');
  return value;
}

/** Some values of a record, by slug. */
export const readValues = (body: unknown): Partial<RecordModel> => readBody(v.looseObject({}), body);

/** The records of a list, without items that are none. Throws when it is not a list; an empty body is an empty list. */
export function readRecords(values: unknown): RecordModel[] {
  if (values === '') return [];
  if (!Array.isArray(values)) throw new TypeError('Expected records from the server');
  if (values.every(isRecord)) return values;
  const records = values.filter(isRecord);
  const reports = [`${values.length - records.length} items are no records`];
  captureInvalidDataValidation({ dataValidationScope: DataValidationScope.Record, reports });
  return records;
}

/** For lists in a response. */
export const Records = v.pipe(v.unknown(), v.transform(readRecords));

/** The linked records that come along with others: without them, only their titles are missing. */
export const RelatedRecords = v.optional(
  v.pipe(
    v.unknown(),
    v.transform((values) => (Array.isArray(values) ? readRecords(values) : [])),
  ),
  [],
);
