import { Config } from '@/fields/Config';
import type { FieldModel } from '@/model/FieldModel';
import { FieldType } from '@/model/FieldType';
import type { RecordModel } from '@/model/RecordModel';
import type { SortDirection } from '@/model/SortDirection';
import {
  getGroupColor,
  getGroupingValue,
  getGroupKey,
  getGroupSortKey,
  getGroupTitle,
  getGroupValue,
} from './groupValues';
import { keepBeside, type Records } from './keepBeside';
import { compareSortKeys, createRecordOrder, type OrderRule } from './orderRecords';
import type { RecordContext } from './RecordContext';

export interface GroupLevel {
  field: FieldModel;
  direction: SortDirection;
}

/** One group of a report. A group whose records stay the same stays the same object. */
export interface RecordGroup {
  readonly field: FieldModel;
  readonly key: string;
  /** The records as they are held, each once. What is shown of them: `showInGroups`. */
  readonly records: Records;
  /** The grouped field's value in the first record. */
  readonly value: unknown;
  readonly title: string;
  /** What closed groups are remembered by. */
  readonly collapseValue: string;
  readonly color: string | undefined;
  /** The groups inside, worked out when they are first asked for; nothing at the innermost level. */
  readonly getGroups: (() => readonly RecordGroup[]) | undefined;
}

type GroupRecords = (records: Records) => readonly RecordGroup[];

/** A record stands once for each element of a list: here with that element alone. */
function getElements(field: FieldModel, record: RecordModel): readonly unknown[] | undefined {
  const value = record[field.slug];
  if (!Array.isArray(value)) return undefined;
  const elements = field.field_type === FieldType.lookupfield ? value.flat() : value;
  return elements.length > 1 ? elements : undefined;
}

function toSingleValue(field: FieldModel, element: unknown): unknown {
  return field.field_type === FieldType.lookupfield ? [[element]] : [element];
}

function getKeys(field: FieldModel, record: RecordModel, context: RecordContext): string | readonly string[] {
  const elements = getElements(field, record);
  if (elements) {
    const keys = elements.map((element) => getGroupKey(field, toSingleValue(field, element), context));
    return [...new Set(keys)];
  }
  return getGroupKey(
    field,
    record[field.slug] || getGroupingValue(field, record, context.structure),
    context,
  );
}

const copies = new WeakMap<RecordModel, Map<string, RecordModel>>();

/**
 * The record as a group shows it: of several values in the grouped field only the group's own. The copy
 * is kept, so that its row is not drawn again without need.
 */
export function showInGroup(
  record: RecordModel,
  { field, key }: Pick<RecordGroup, 'field' | 'key'>,
  context: RecordContext,
): RecordModel {
  const elements = getElements(field, record);
  if (!elements) return record;
  const id = `${field.slug}\u0000${key}`;
  const known = copies.get(record);
  const copy = known?.get(id);
  if (copy) return copy;
  const values = elements.map((element) => toSingleValue(field, element));
  const value = values.find((candidate) => getGroupKey(field, candidate, context) === key);
  const made = value === undefined ? record : { ...record, [field.slug]: value };
  if (known) known.set(id, made);
  else copies.set(record, new Map([[id, made]]));
  return made;
}

/** Typed signatures stand together, and so do drawn ones. */
function orderBySignature(field: FieldModel, { applicationId, stores }: RecordContext) {
  const { sortValue } = Config(FieldType.signaturefield);
  const rule: OrderRule<string> = {
    getKey: (record) => String(sortValue(field, record[field.slug], stores, false, applicationId) ?? ''),
    compare: (a, b) => compareSortKeys(a || null, b || null),
  };
  return createRecordOrder([rule as OrderRule]);
}

function hasSameRecords(a: Records, b: Records): boolean {
  if (a.length !== b.length) return false;
  for (let position = 0; position < a.length; position++) if (a[position] !== b[position]) return false;
  return true;
}

/**
 * Groups records by one field, and inside each group by the next. It remembers: given the next state
 * of the list, it works out the keys of new records only and keeps the groups that stay the same.
 */
export function createRecordGrouping(levels: readonly GroupLevel[], context: RecordContext): GroupRecords {
  const [level, ...innerLevels] = levels;
  if (!level) return () => [];
  const { field, direction } = level;

  const keys: string[] = [];
  const numbers = new Map<string, number>();
  const groups: (RecordGroup | undefined)[] = [];
  const sortKeys: ReturnType<typeof getGroupSortKey>[] = [];
  const innerGroupings: (GroupRecords | undefined)[] = [];

  const getNumber = (key: string): number => {
    const known = numbers.get(key);
    if (known !== undefined) return known;
    numbers.set(key, keys.length);
    return keys.push(key) - 1;
  };
  const getNumbers = keepBeside((record) => {
    const found = getKeys(field, record, context);
    return typeof found === 'string' ? getNumber(found) : found.map(getNumber);
  });

  const makeGroup = (number: number, records: Records): RecordGroup => {
    const key = keys[number]!;
    const first = showInGroup(records[0]!, { field, key }, context);
    const value = getGroupingValue(field, first, context.structure);
    const title = getGroupTitle(field, value, context);
    sortKeys[number] = getGroupSortKey(field, key, value, context);
    const getInnerGroups = () =>
      (innerGroupings[number] ??= createRecordGrouping(innerLevels, context))(records);
    return {
      field,
      key,
      records,
      value,
      title,
      collapseValue: getGroupValue({ field, value, collapsedTitle: title }),
      color: getGroupColor(field, value),
      getGroups: innerLevels.length > 0 ? getInnerGroups : undefined,
    };
  };

  const order = field.field_type === FieldType.signaturefield ? orderBySignature(field, context) : undefined;
  let before: Records | undefined;
  let result: readonly RecordGroup[] = [];
  return (given) => {
    if (given === before) return result;
    before = given;
    const records = order ? order(given) : given;
    const members: RecordModel[][] = [];
    const found: number[] = [];
    const add = (number: number, record: RecordModel) => {
      const list = members[number];
      if (list) {
        list.push(record);
        return;
      }
      members[number] = [record];
      found.push(number);
    };
    getNumbers(records).forEach((number, position) => {
      const record = records[position]!;
      if (typeof number === 'number') add(number, record);
      else for (const each of number) add(each, record);
    });
    for (const number of found) {
      const list = members[number]!;
      const known = groups[number];
      if (!known || !hasSameRecords(known.records, list)) groups[number] = makeGroup(number, list);
    }
    found.sort((a, b) => compareSortKeys(sortKeys[a], sortKeys[b], direction));
    result = found.map((number) => groups[number]!);
    return result;
  };
}
