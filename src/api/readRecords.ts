import * as v from 'valibot';
import type { RecordModel } from '@/model/records/RecordModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { captureInvalidDataValidation } from './payloadValidation';
import { readBody, required } from './repairs';

// Only these values of a record are checked, because screens read them directly. A table may have millions of others,
// and each field type copes with any.

const hasSoundValues = ({ title, comments_count: count, followed_by: followers }: Partial<RecordModel>) =>
  (title == null || typeof title === 'string') &&
  (count == null || typeof count === 'number') &&
  (followers == null || Array.isArray(followers));

/** The record, or some of its values, without those that are not what their names say. */
function withSoundValues<Values extends Partial<RecordModel>>(values: Values): Values {
  if (hasSoundValues(values)) return values;
  // Other clients store titles such as 2027 as numbers.
  if (typeof values.title === 'number') return withSoundValues({ ...values, title: String(values.title) });
  return Object.fromEntries(
    Object.entries(values).filter(([slug, value]) => hasSoundValues({ [slug]: value })),
  ) as Values;
}

function isRecord(value: unknown): value is RecordModel {
  return typeof value === 'object' && value !== null && typeof (value as RecordModel).id === 'string';
}

/** The record in a value, or undefined. */
export function findRecord(value: unknown): RecordModel | undefined {
  return isRecord(value) ? withSoundValues(value) : undefined;
}

/** The only record of a response. */
export function readRecord(value: unknown): RecordModel {
  return required(findRecord(value));
}

/** Some values of a record, by slug. */
export const readValues = (body: unknown): Partial<RecordModel> =>
  withSoundValues(readBody(v.looseObject({}), body));

/** The records of a list, without items that are none. Throws when it is not a list; an empty body is an empty list. */
export function readRecords(values: unknown): RecordModel[] {
  if (values === '') return [];
  if (!Array.isArray(values)) throw new TypeError('Expected records from the server');
  if (values.every((value) => isRecord(value) && hasSoundValues(value))) return values;
  const records = values.filter(isRecord);
  const oddRecords = records.filter((record) => !hasSoundValues(record));
  const reports = [
    `${values.length - records.length} items are no records`,
    `${oddRecords.length} records have odd values`,
  ];
  captureInvalidDataValidation({ dataValidationScope: DataValidationScope.Record, reports });
  return records.map(withSoundValues);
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
