import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { Config } from '@/fields/Config';
import { generateLookupOldStructureForSort } from '@/fields/lookupValue';
import { Comparisons } from '@/model/Comparisons';
import type { FieldModel, FieldParamsModel } from '@/model/FieldModel';
import { FieldType } from '@/model/FieldType';
import { getAllParseFields } from '@/model/filterFields';
import type { FilterConditionModel, FilterGroupModel, FilterItemModel } from '@/model/filterTree';
import { defineTargetFieldType } from '@/model/nestedFields';
import type { RecordModel } from '@/model/RecordModel';
import type { SortRuleModel } from '@/model/SortRuleModel';
import { stores } from '@/stores/stores';
import { isEmpty } from '@/utils/isEmpty';
import { checkFilterFieldValue, isDateRangeFilterEmpty, isFilterValueEmpty } from '../filterConditions';
import { createRecordFilter } from './createRecordFilter';
import { createRecordOrder } from './createRecordOrder';
import { compileFilter } from './filterRecords';
import { createRecordFind } from './findRecords';
import { createRecordGrouping, type GroupLevel, type RecordGroup, showInGroup } from './groupRecords';
import { getGroupingValue, getGroupSortKey } from './groupValues';
import { compareSortKeys, getSortOrder } from './orderRecords';

// Reports of any kind over tables of any fields, while records change: the pipeline has to show what plain
// loops show that know no compiled tests, no kept keys and no changes.

const RUNS = 400;

let state = 20260115;
function random(): number {
  state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
  return state / 2 ** 32;
}
const upTo = (limit: number) => Math.floor(random() * limit);
const pick = <T>(list: readonly T[]): T => list[upTo(list.length)]!;
const some = <T>(list: readonly T[], most: number): T[] =>
  Array.from({ length: upTo(most + 1) }, () => pick(list));

const choices = ['b', 'a', 'c'].map((value, value_order) => ({
  value,
  label: `Label ${value}`,
  value_order,
}));
const ids = choices.map(({ value }) => value);
const texts = [
  '',
  'item 2',
  'Item 10',
  'item 10',
  'abcdefghij 2',
  'abcdefghij 10',
  'Ärger',
  '-',
  '7',
  '07',
  'x',
];
const numbers = [0, -5, 1.25, 1.5, 3, 12, 100, '2', null];
const days = ['2026-01-02', '2026-01-12', '2025-12-31'].map((day) => `${day}T08:00:00.000Z`);

const text = () => pick(texts);
const number = () => pick(numbers);
const id = () => pick(ids);
const list = () => some(ids, 3);
const date = () => ({ date: pick(days), include_time: random() < 0.5 });
const change = () => ({ by: id(), on: pick(days) });

const part = (slug: string, field_type: FieldType): FieldModel => ({
  slug,
  label: slug,
  field_type,
  params: {},
});
const showing = (field_type: FieldType, params: FieldParamsModel = {}) => ({
  target_field_structure: { slug: 'target', label: '', field_type, params },
});

/** Every type that reports sort or group by, with what its records hold. */
const table: [FieldType, () => unknown, FieldParamsModel?][] = [
  [FieldType.recordtitlefield, text],
  [FieldType.textfield, text],
  [FieldType.textareafield, text],
  [FieldType.emailfield, () => some(texts, 2)],
  [FieldType.linkfield, () => some(texts, 2)],
  [FieldType.recordidfield, text],
  [FieldType.numberfield, number],
  [FieldType.currencyfield, number],
  [FieldType.percentfield, number],
  [FieldType.percentcompletefield, number],
  [FieldType.autonumberfield, number],
  [FieldType.countfield, number],
  [FieldType.commentscountfield, number],
  [FieldType.numbersliderfield, number],
  [FieldType.ratingfield, number],
  [FieldType.durationfield, number],
  [FieldType.votefield, () => ({ total_votes: upTo(3), votes: [] })],
  [FieldType.checklistfield, () => ({ completed_items: upTo(3), total_items: upTo(3) })],
  [FieldType.datefield, date],
  [FieldType.duedatefield, () => ({ to_date: date(), status_is_completed: random() < 0.5 })],
  [
    FieldType.daterangefield,
    () => ({ from_date: date(), to_date: date() }),
    { nested: [part('from_date', FieldType.datefield), part('to_date', FieldType.datefield)] },
  ],
  [FieldType.firstcreatedfield, change],
  [FieldType.lastupdatedfield, change],
  [FieldType.timefield, () => pick(['08:00:00', '14:05:00', ''])],
  [FieldType.yesnofield, () => random() < 0.5],
  [FieldType.singleselectfield, id, { choices }],
  [FieldType.multipleselectfield, list, { choices }],
  [FieldType.statusfield, () => ({ value: id() }), { choices }],
  [FieldType.tagsfield, list, { choices }],
  [FieldType.userfield, list],
  [FieldType.linkedrecordfield, list],
  [FieldType.signaturefield, () => pick([{ text: 'Ada' }, { text: 'Bob' }, { image_base64: 'x' }, {}])],
  [
    FieldType.addressfield,
    () => ({ location_city: text(), location_country: id() }),
    { nested: [part('location_city', FieldType.textfield), part('location_country', FieldType.textfield)] },
  ],
  [FieldType.fullnamefield, () => ({ first_name: text(), last_name: text() })],
  [
    FieldType.colorpickerfield,
    () =>
      some(
        [
          { value: '#3a86ff', name: '' },
          { value: '#000000', name: 'Black' },
        ],
        2,
      ),
  ],
  [FieldType.formulafield, number, showing(FieldType.numberfield)],
  [FieldType.rollupfield, number, showing(FieldType.ratingfield)],
  [
    FieldType.lookupfield,
    () => Array.from({ length: upTo(3) }, () => [id()]),
    showing(FieldType.singleselectfield, { choices }),
  ],
];

const structure: FieldModel[] = table.map(([field_type, , params = {}], index) => ({
  slug: `${field_type}${index}`,
  label: field_type,
  field_type,
  params,
}));
const allFields = getAllParseFields(structure);
const applicationId = 'application';
const context = { applicationId, structure, stores };

let made = 0;
function createRecord(recordId = `r${made++}`): RecordModel {
  const record: RecordModel = { id: recordId, application_id: applicationId };
  table.forEach(([, createValue], index) => {
    if (random() < 0.85) record[structure[index]!.slug] = random() < 0.1 ? null : createValue();
  });
  return record;
}

function createCondition(): FilterConditionModel {
  const value = pick<() => unknown>([
    () => undefined,
    text,
    number,
    id,
    list,
    () => random() < 0.5,
    () => ({ date_mode: 'exact_date', date_mode_value: pick(days) }),
    () => ({ date_mode: 'date_range', date_mode_value: { lower: pick(days), upper: pick([null, ...days]) } }),
  ])();
  const field = random() < 0.03 ? 'gone' : pick(allFields).slug;
  return { field, comparison: pick(Object.values(Comparisons)), value };
}

function createFilter(depth = 0): FilterGroupModel {
  const conditions = Array.from({ length: upTo(4) }, (): FilterItemModel =>
    depth < 2 && random() < 0.3 ? createFilter(depth + 1) : createCondition(),
  );
  return { is_group: depth > 0, operator: pick(['and', 'or']), conditions };
}

const createRule = (): SortRuleModel => ({
  field: random() < 0.03 ? 'gone' : pick(allFields).slug,
  direction: pick(['asc', 'desc']),
});

// The reference.

function findField(slug: string): FieldModel | undefined {
  return allFields.find((field) => field.slug === slug);
}

function readPart(record: RecordModel, slug: string): unknown {
  const [parent, member] = slug.split('.') as [string, string?];
  const value = record[parent] as Record<string, unknown> | null | undefined;
  return member === undefined ? value : value?.[member];
}

function passes(condition: FilterConditionModel, record: RecordModel): boolean {
  const value = readPart(record, condition.field);
  const isPartMissing = condition.field.includes('.') && record[condition.field.split('.')[0]!] != null;
  if (value === null || (value === undefined && !isPartMissing)) return true;
  if (isFilterValueEmpty(condition) && checkFilterFieldValue(condition)) return true;
  if (isDateRangeFilterEmpty(condition)) return true;
  const field = findField(condition.field) ?? part(condition.field, FieldType.textfield);
  return Config(field.field_type).filterPredicate(condition, field, value, stores, [], applicationId);
}

function hasConditions(item: FilterItemModel): boolean {
  return !('conditions' in item) || item.conditions.some(hasConditions);
}

function filterPlainly(
  records: readonly RecordModel[],
  { conditions, operator }: FilterGroupModel,
): readonly RecordModel[] {
  let left = records;
  const found = new Set<RecordModel>();
  const items = conditions.filter(hasConditions);
  for (const item of items) {
    const examined = operator === 'and' ? left : records;
    const passing =
      'conditions' in item ? filterPlainly(examined, item) : examined.filter((each) => passes(item, each));
    left = passing;
    for (const record of passing) found.add(record);
  }
  return operator === 'and' || items.length === 0 ? left : records.filter((record) => found.has(record));
}

const { compare: collate } = new Intl.Collator(undefined, { numeric: true, sensitivity: 'variant' });
const numericTypes = new Set<FieldType>([
  'numberfield',
  'checklistfield',
  'currencyfield',
  'percentfield',
  'countfield',
]);
const collatedTypes = new Set<FieldType>([
  'recordtitlefield',
  'textfield',
  'textareafield',
  'recordidfield',
  'filefield',
  'colorpickerfield',
  'phonefield',
  'signaturefield',
  'tagsfield',
  'emailfield',
]);

function sortPlainly(records: readonly RecordModel[], rules: readonly SortRuleModel[]): RecordModel[] {
  const compareBy = ({ field: slug, direction }: SortRuleModel) => {
    const field = findField(slug);
    if (!field) return () => 0;
    const type = defineTargetFieldType(field);
    const target = field.params.target_field_structure ?? field;
    const getKey = (record: RecordModel): any => {
      const value = readPart(record, slug);
      const raw =
        field.field_type === 'lookupfield' && Array.isArray(value) && value.length > 0
          ? generateLookupOldStructureForSort(value)
          : slug.includes('.') && record[slug.split('.')[0]!]
            ? (value ?? '')
            : value;
      return Config(type).sortValue(target, raw, stores, false, applicationId);
    };
    const sign = direction === 'desc' ? -1 : 1;
    return (a: RecordModel, b: RecordModel): number => {
      const [x, y] = [getKey(a), getKey(b)];
      if (numericTypes.has(type)) return sign * (Number(x) - Number(y));
      if (collatedTypes.has(type)) return sign * collate(x ?? '', y ?? '');
      if (x == null || y == null) return Number(x == null) - Number(y == null);
      if (typeof x !== typeof y) return sign * (typeof x < typeof y ? -1 : 1);
      return sign * (x < y ? -1 : Number(x > y));
    };
  };
  const comparisons = rules.map(compareBy);
  return records.toSorted((a, b) =>
    comparisons.reduce((difference, compare) => difference || compare(a, b), 0),
  );
}

function findPlainly(records: readonly RecordModel[], fields: readonly FieldModel[], query: string) {
  const marks: string[] = [];
  const found = records.filter((record) => {
    const match = Object.keys(record).find((slug) => {
      const field = fields.find((each) => each.slug === slug);
      const value = record[slug];
      return (
        field &&
        value &&
        Config(field.field_type)
          .findValue(field, '', value, stores, undefined, applicationId)
          .toLowerCase()
          .includes(query.toLowerCase())
      );
    });
    if (match) marks.push(match + record.id);
    return match;
  });
  return { found, marks };
}

interface PlainGroup {
  key: string;
  inside: unknown[];
}

function getKeyPlainly(field: FieldModel, record: RecordModel): string {
  const value = record[field.slug] || getGroupingValue(field, record, structure);
  const target = field.params.target_field_structure ?? field;
  const key = Config(field.field_type).groupValue(value, field, undefined, target, 'groupBy', stores);
  const isKeyedByLabel = field.field_type === 'statusfield' || field.field_type === 'tagsfield';
  if (isKeyedByLabel) return choices.find((choice) => choice.value === key)?.label ?? '(Empty)';
  return isEmpty(key) ? '' : key;
}

function groupPlainly(
  records: readonly RecordModel[],
  [level, ...inner]: readonly GroupLevel[],
): PlainGroup[] | RecordModel[] {
  if (!level) return [...records];
  const { field, direction } = level;
  const isLookup = field.field_type === 'lookupfield';
  let copies = records.flatMap((record) => {
    const value = record[field.slug];
    const elements = Array.isArray(value) ? (isLookup ? value.flat() : value) : [];
    if (elements.length === 0) return [record];
    return elements.map((element) => ({ ...record, [field.slug]: isLookup ? [[element]] : [element] }));
  });
  if (field.field_type === 'signaturefield') {
    const getKey = (record: RecordModel) =>
      Config('signaturefield').sortValue(field, record[field.slug], stores);
    copies = copies.toSorted((a, b) => compareSortKeys(getKey(a), getKey(b)));
  }
  const groups = Map.groupBy(copies, (record) => getKeyPlainly(field, record));
  return [...groups]
    .map(([key, members]) => ({
      key,
      sortKey: getGroupSortKey(field, key, getGroupingValue(field, members[0]!, structure), context),
      members: members.filter(
        (record, place) => members.findIndex((each) => each.id === record.id) === place,
      ),
    }))
    .toSorted((a, b) => compareSortKeys(a.sortKey, b.sortKey, direction))
    .map(({ key, members }) => ({ key, inside: groupPlainly(members, inner) }));
}

function toPlain(groups: readonly RecordGroup[], path: readonly RecordGroup[] = []): PlainGroup[] {
  return groups.map((group) => {
    const innerPath = [...path, group];
    const show = (record: RecordModel) =>
      innerPath.reduce((shown, each) => showInGroup(shown, each, context), record);
    const inside = group.getGroups ? toPlain(group.getGroups(), innerPath) : group.records.map(show);
    return { key: group.key, inside };
  });
}

function changeSome(records: readonly RecordModel[]): readonly RecordModel[] {
  const at = upTo(records.length);
  return pick([
    () => records.with(at, createRecord(records[at]!.id)),
    () => records.toSpliced(at, 0, createRecord()),
    () => records.toSpliced(at, upTo(4)),
    () => records.toSpliced(at, 1).concat(records[at]!),
    () => records.map((record) => (random() < 0.5 ? createRecord(record.id) : record)),
  ])();
}

beforeAll(() => vi.useFakeTimers({ now: Date.parse('2026-01-10T12:00:00Z') }));
afterAll(() => void vi.useRealTimers());

test('any report shows what plain loops show, and goes on doing so while records change', () => {
  for (let run = 0; run < RUNS; run++) {
    const filter = createFilter();
    const rules = Array.from({ length: upTo(4) }, createRule);
    const fields = some(structure, 8);
    const levels = Array.from({ length: upTo(4) }, () => ({
      field: pick(allFields),
      direction: pick(['asc', 'desc'] as const),
    })).filter(({ field }, place, all) => all.findIndex((level) => level.field === field) === place);

    const test = compileFilter(filter, context);
    const filterRecords = test ? createRecordFilter(test) : (records: readonly RecordModel[]) => records;
    const order = createRecordOrder(getSortOrder(rules, 'typed', context));
    const { find, getMarks } = createRecordFind(fields, context);
    const group = createRecordGrouping(levels, context);

    let records: readonly RecordModel[] = Array.from({ length: 5 + upTo(30) }, () => createRecord());
    for (let step = 0; step < 4 && records.length > 0; step++) {
      const query = pick(['', '', 'a', 'it', 'item', '1', 'Label']);
      const report = JSON.stringify({
        run,
        step,
        filter,
        rules,
        query,
        levels: levels.map((level) => [level.field.slug, level.direction]),
      });
      const ordered = order(filterRecords(records));
      const expected = sortPlainly(filterPlainly(records, filter), rules);
      expect(
        ordered.map((record) => record.id),
        report,
      ).toEqual(expected.map((record) => record.id));

      const shown = find(ordered, query);
      if (query) {
        const plain = findPlainly(expected, fields, query);
        expect({ found: shown, marks: getMarks(shown) }, report).toEqual(plain);
      }
      if (levels.length > 0) expect(toPlain(group(shown)), report).toEqual(groupPlainly(shown, levels));
      records = changeSome(records);
    }
  }
});
