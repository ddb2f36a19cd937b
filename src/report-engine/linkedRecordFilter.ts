import { Config } from '@/fields/Config';
import { getTitle } from '@/fields/getTitle';
import { recordsById } from '@/fields/linkedRecords';
import { asList, memberOf, objectsIn, plainText } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { createPartReader } from '@/model/fields/partValue';
import type { RecordModel } from '@/model/records/RecordModel';
import { Comparisons } from '@/model/reports/Comparisons';
import { findFieldByAddress } from '@/model/reports/filterFields';
import type { FilterConditionModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import { filterMap, hasAllOf, hasAnyOf } from '@/utils/lists';
import { isUnfinished } from './filterConditions';
import { extractFieldValue } from './pipeline/filterRecords';
import type { Records } from './pipeline/keepBeside';
import type { RecordContext } from './pipeline/RecordContext';

/** A condition of a linked-record field. A dynamic condition takes its value from the record being edited. */
export interface LinkedRecordCondition extends FilterConditionModel {
  is_dynamic_value?: boolean;
}

export interface LinkedRecordFilter {
  operator: Operator;
  fields: LinkedRecordCondition[];
}

export interface RelatedRecords {
  /** The records that the edited record links to. */
  ofEditedRecord: Records;
  ofLinkedApplication: Records;
}

/**
 * Reads the filter from a setting of a linked-record field. Without its list of conditions it counts as missing: other
 * clients may have stored it so.
 */
export function readLinkedRecordFilter(setting: unknown): LinkedRecordFilter | undefined {
  const conditions = memberOf(setting, 'fields');
  if (!Array.isArray(conditions)) return undefined;
  const fields = objectsIn(conditions).filter(({ field }) => typeof field === 'string');
  return { ...(setting as LinkedRecordFilter), fields: fields as unknown as LinkedRecordCondition[] };
}

/** Parses "[[field]] text": a field of the edited record, and the text to search for in it. */
function readReference(value: unknown): { id?: string; text: string } {
  const match = typeof value === 'string' ? /^\[\[(.+?)\]\](.*)$/s.exec(value) : null;
  return { id: match?.[1], text: match?.[2]?.trim() ?? '' };
}

/** The fields of the edited record that dynamic values refer to. */
export function getDynamicFields(conditions: readonly LinkedRecordCondition[]): string[] {
  const ids = conditions
    .filter((condition) => condition.is_dynamic_value)
    .flatMap(({ value }) => (Array.isArray(value) ? value.map(plainText) : [readReference(value).id ?? '']));
  return [...new Set(ids.filter(Boolean))];
}

export function getKnownConditions(
  filter: LinkedRecordFilter | null | undefined,
  structure: readonly FieldModel[],
) {
  return filterMap(filter?.fields, (condition) => {
    const structureField = findFieldByAddress(condition.field, structure);
    return structureField && { ...condition, structureField };
  });
}

/** The records that can be linked. */
export function filterLinkedRecords(
  records: Records,
  filter: LinkedRecordFilter | null | undefined,
  context: RecordContext,
  related: RelatedRecords,
): Records {
  if (!filter || filter.fields.length === 0) return records;
  const known = getKnownConditions(filter, context.structure);
  const tests = filterMap(known, ({ structureField, ...condition }) =>
    condition.is_dynamic_value
      ? (record: RecordModel) => meetsDynamicCondition(condition, structureField, record, related)
      : compilePlainCondition(condition, structureField, context, related),
  );
  return filter.operator === Operator.And || tests.length === 0
    ? records.filter((record) => tests.every((test) => test(record)))
    : records.filter((record) => tests.some((test) => test(record)));
}

function compilePlainCondition(
  condition: LinkedRecordCondition,
  field: FieldModel,
  { applicationId, structure, stores }: RecordContext,
  { ofLinkedApplication }: RelatedRecords,
): ((record: RecordModel) => boolean) | undefined {
  if (isUnfinished(condition, field)) return undefined;
  const { filterPredicate } = Config(field.field_type);
  const read = createPartReader(condition.field, structure);
  return (record) => {
    const value = read(extractFieldValue(condition, record));
    return filterPredicate(condition, field, value, stores, ofLinkedApplication, applicationId);
  };
}

function meetsDynamicCondition(
  { comparison, value }: LinkedRecordCondition,
  field: FieldModel,
  record: RecordModel,
  { ofEditedRecord, ofLinkedApplication }: RelatedRecords,
): boolean {
  const links = record[field.slug];
  if (!Array.isArray(links)) return false;
  const held = asList(links).map(plainText);
  const wanted = ofEditedRecord
    .filter((linked) => linked.application_id === field.params.linked_application)
    .map((linked) => linked.id);

  switch (comparison) {
    case Comparisons.has_any_of:
      // Nothing is chosen yet in the field that the condition refers to; others may have their links already.
      return wanted.length === 0 || hasAnyOf(held, wanted);
    case Comparisons.has_none_of:
      return !hasAnyOf(held, wanted);
    case Comparisons.has_all_of:
    case Comparisons.is_exactly:
      return hasAllOf(held, wanted);
    case Comparisons.is_empty:
      return held.length === 0;
    case Comparisons.is_not_empty:
      return held.length > 0;
    case Comparisons.is_contains:
    case Comparisons.is_not_contains: {
      const { text } = readReference(value);
      const [edited, ...others] = ofEditedRecord;
      if (!edited && !text) return true;
      const isNegated = comparison === Comparisons.is_not_contains;
      if (others.length > 0) return isNegated;
      if (!edited || text) return false;
      if (held.length === 0) return isNegated;
      const title = getTitle(edited);
      const first = recordsById(ofLinkedApplication).get(held[0] ?? '');
      return first !== undefined && getTitle(first).includes(title) !== isNegated;
    }
    default:
      return false;
  }
}
