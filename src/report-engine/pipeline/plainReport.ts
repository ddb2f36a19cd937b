import { Config } from '@/fields/Config';
import type { SortKey } from '@/fields/FieldConfig';
import { generateLookupOldStructureForSort } from '@/fields/lookupValue';
import { isNestedFieldBySlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { defineTargetFieldType } from '@/model/fields/nestedFields';
import type { RecordModel } from '@/model/records/RecordModel';
import { getAllParseFields } from '@/model/reports/filterFields';
import type { FilterConditionModel, FilterGroupModel, FilterItemModel } from '@/model/reports/filterTree';
import { SortDirection } from '@/model/reports/SortDirection';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { isEmpty } from '@/utils/isEmpty';
import { isUnfinished } from '../filterConditions';
import type { GroupLevel } from './groupRecords';
import { getGroupingValue, getGroupSortKey } from './groupValues';
import type { Records } from './keepBeside';
import { compareSortKeys, getSortKeyOrder } from './orderRecords';
import type { RecordContext } from './RecordContext';

// A naive reference implementation of the pipeline for its tests: plain loops without compiled filters or
// caches.

function findField(slug: string, { structure }: RecordContext): FieldModel | undefined {
  return getAllParseFields(structure).find((field) => field.slug === slug);
}

function readValue(record: RecordModel, slug: string) {
  const [parentSlug, part] = slug.split('.') as [string, string?];
  const parent = record[parentSlug];
  const value = part === undefined ? parent : (parent as Record<string, unknown> | null | undefined)?.[part];
  return { parent, value };
}

function passes(condition: FilterConditionModel, record: RecordModel, context: RecordContext): boolean {
  const { parent, value } = readValue(record, condition.field);
  const isMissing = parent == null || value === null;
  if (isMissing && !['is_empty', 'is_not_empty'].includes(condition.comparison)) return true;
  const field = findField(condition.field, context);
  const { filterPredicate } = Config(field?.field_type ?? FieldType.textfield);
  return filterPredicate(
    condition,
    field!,
    isMissing ? null : value,
    context.stores,
    [],
    context.applicationId,
  );
}

function saysSomething(item: FilterItemModel, context: RecordContext): boolean {
  if ('conditions' in item) return item.conditions.some((each) => saysSomething(each, context));
  const field = findField(item.field, context);
  return field !== undefined && !isUnfinished(item, field);
}

export function filterPlainly(
  records: Records,
  { conditions, operator }: FilterGroupModel,
  context: RecordContext,
): Records {
  const items = conditions.filter((item) => saysSomething(item, context));
  const test = (item: FilterItemModel, examined: Records) =>
    'conditions' in item
      ? filterPlainly(examined, item, context)
      : examined.filter((record) => passes(item, record, context));
  if (operator === 'and' || items.length === 0) {
    return items.reduce((left, item) => test(item, left), records);
  }
  const found = new Set(items.flatMap((item) => test(item, records)));
  return records.filter((record) => found.has(record));
}

const { compare: collate } = new Intl.Collator(undefined, { numeric: true, sensitivity: 'variant' });

function compareKeys(type: FieldType, a: SortKey, b: SortKey, direction: SortDirection): number {
  const sign = direction === SortDirection.desc ? -1 : 1;
  switch (type) {
    case FieldType.numberfield:
    case FieldType.checklistfield:
    case FieldType.currencyfield:
    case FieldType.percentfield:
    case FieldType.countfield:
      return sign * (Number(a) - Number(b));
    case FieldType.recordtitlefield:
    case FieldType.textfield:
    case FieldType.textareafield:
    case FieldType.recordidfield:
    case FieldType.filefield:
    case FieldType.colorpickerfield:
    case FieldType.phonefield:
    case FieldType.signaturefield:
    case FieldType.tagsfield:
    case FieldType.emailfield:
    case FieldType.userfield:
    case FieldType.linkedrecordfield:
    case FieldType.fullnamefield:
      return sign * collate(String(a ?? ''), String(b ?? ''));
    default:
      return getSortKeyOrder(direction)(a, b);
  }
}

function getSortKey(record: RecordModel, slug: string, field: FieldModel, context: RecordContext): SortKey {
  const { parent, value } = readValue(record, slug);
  const isLookup = field.field_type === FieldType.lookupfield && Array.isArray(value) && value.length > 0;
  const missing = isNestedFieldBySlug(slug) && parent ? '' : undefined;
  return Config(defineTargetFieldType(field)).sortValue(
    field.params.target_field_structure ?? field,
    isLookup ? generateLookupOldStructureForSort(value) : (value ?? missing),
    context.stores,
    false,
    context.applicationId,
  );
}

export function sortPlainly(
  records: Records,
  rules: readonly SortRuleModel[],
  context: RecordContext,
): Records {
  return records.toSorted((a, b) => {
    for (const { field: slug, direction } of rules) {
      const field = findField(slug, context);
      if (!field) continue;
      const [x, y] = [a, b].map((record) => getSortKey(record, slug, field, context));
      const difference = compareKeys(defineTargetFieldType(field), x, y, direction);
      if (difference) return difference;
    }
    return 0;
  });
}

/** The records found, and the cell to highlight in each. */
export function findPlainly(
  records: Records,
  fields: readonly FieldModel[],
  query: string,
  { applicationId, stores }: RecordContext,
) {
  const matches = (record: RecordModel) => (slug: string) => {
    const field = fields.find((candidate) => candidate.slug === slug);
    if (!field || !record[slug]) return false;
    const { findValue, shownValue } = Config(field.field_type);
    const texts = [
      findValue(field, '', record[slug], stores, undefined, applicationId),
      shownValue?.(field, record[slug], stores, applicationId) ?? '',
    ];
    return texts.some((text) => text.toLowerCase().includes(query.trim().toLowerCase()));
  };
  const found = records.filter((record) => Object.keys(record).some(matches(record)));
  return { found, marks: found.map((record) => Object.keys(record).find(matches(record)) + record.id) };
}

export interface PlainGroup {
  key: string;
  inside: PlainGroup[] | Records;
}

function getGroupKey(field: FieldModel, record: RecordModel, { structure, stores }: RecordContext): string {
  const value = record[field.slug] || getGroupingValue(field, record, structure);
  const target = field.params.target_field_structure ?? field;
  const key = Config(field.field_type).groupValue(value, field, undefined, target, 'groupBy', stores);
  const isKeyedByLabel =
    field.field_type === FieldType.statusfield || field.field_type === FieldType.tagsfield;
  if (!isKeyedByLabel) return isEmpty(key) ? '' : key;
  return field.params.choices?.find((choice) => choice.value === key)?.label ?? '(Empty)';
}

/** One copy of the record for each of its values in the grouped field. */
function spread(field: FieldModel, record: RecordModel): Records {
  const value = record[field.slug];
  if (!Array.isArray(value) || value.length === 0) return [record];
  if (field.field_type !== FieldType.lookupfield) {
    return value.map((element) => ({ ...record, [field.slug]: [element] }));
  }
  return value.flat().map((element) => ({ ...record, [field.slug]: [[element]] }));
}

function compareGroups(field: FieldModel, a: SortKey, b: SortKey, direction: SortDirection): number {
  const type = defineTargetFieldType(field);
  const isNamed = /^(user|linkedrecord|fullname)field$/.test(type);
  return isNamed ? compareKeys(type, a, b, direction) : getSortKeyOrder(direction)(a, b);
}

export function groupPlainly(
  records: Records,
  [level, ...innerLevels]: readonly GroupLevel[],
  context: RecordContext,
): PlainGroup['inside'] {
  if (!level) return records;
  const { field, direction } = level;
  let copies: Records = records.flatMap((record) => spread(field, record));
  if (field.field_type === FieldType.signaturefield) {
    const getKey = (record: RecordModel) => getSortKey(record, field.slug, field, context);
    copies = copies.toSorted((a, b) => compareSortKeys(getKey(a), getKey(b)));
  }
  const keys = new Set(copies.map((record) => getGroupKey(field, record, context)));
  return [...keys]
    .map((key) => {
      const members = copies.filter((record) => getGroupKey(field, record, context) === key);
      const value = getGroupingValue(field, members[0]!, context.structure);
      const distinct = new Map(members.toReversed().map((record) => [record.id, record]));
      return {
        key,
        sortKey: getGroupSortKey(field, key, value, context),
        members: members.filter((record) => distinct.get(record.id) === record),
      };
    })
    .toSorted((a, b) => compareGroups(field, a.sortKey, b.sortKey, direction))
    .map(({ key, members }) => ({ key, inside: groupPlainly(members, innerLevels, context) }));
}
