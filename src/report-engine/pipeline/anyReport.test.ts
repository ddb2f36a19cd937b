import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import { Comparisons } from '@/model/reports/Comparisons';
import { getAllParseFields } from '@/model/reports/filterFields';
import type { FilterConditionModel, FilterGroupModel, FilterItemModel } from '@/model/reports/filterTree';
import { stores } from '@/stores/stores';
import { createRecordFilter } from './createRecordFilter';
import { createRecordOrder } from './createRecordOrder';
import { compileFilter } from './filterRecords';
import { createRecordFind } from './findRecords';
import { createRecordGrouping, type RecordGroup, showInGroup } from './groupRecords';
import type { Records } from './keepBeside';
import { getSortOrder } from './orderRecords';
import { filterPlainly, findPlainly, groupPlainly, type PlainGroup, sortPlainly } from './plainReport';

// Random reports on a table with every type that can be sorted or grouped by, while its records change.

const REPORTS = 300;

let state = 20_260_115;
function random(): number {
  state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
  return state / 2 ** 32;
}
const upTo = (limit: number) => Math.floor(random() * limit);
const pick = <T>(list: readonly T[]): T => list[upTo(list.length)]!;
const listOf = <T>(most: number, create: () => T): T[] => Array.from({ length: upTo(most + 1) }, create);

const choices = ['b', 'a', 'c'].map((value, value_order) => ({
  value,
  label: `Label ${value}`,
  value_order,
}));
const days = ['2026-01-02', '2026-01-12', '2025-12-31'].map((day) => `${day}T08:00:00.000Z`);

const text = () =>
  pick(['', 'item 2', 'Item 10', 'item 10', 'abcdefghij 2', 'abcdefghij 10', 'Ärger', '-', '7', '07', 'x']);
const number = () => pick([0, -5, 1.25, 1.5, 3, 12, 100, '2', null]);
const choice = () => pick(choices).value;
const choiceList = () => listOf(3, choice);
const date = () => ({ date: pick(days), include_time: random() < 0.5 });
const change = () => ({ by: choice(), on: pick(days) });

const toParts = (field_type: FieldType, ...slugs: string[]): FieldParamsModel => ({
  nested: slugs.map((slug) => ({ slug, label: slug, field_type, params: {} })),
});
const showing = (field_type: FieldType, params: FieldParamsModel = {}): FieldParamsModel => ({
  target_field_structure: { slug: 'target', label: '', field_type, params },
});

const columns: readonly [FieldType, () => unknown, FieldParamsModel?][] = [
  [FieldType.recordtitlefield, text],
  [FieldType.textfield, text],
  [FieldType.textareafield, text],
  [FieldType.emailfield, () => listOf(2, text)],
  [FieldType.linkfield, () => listOf(2, text)],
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
    toParts(FieldType.datefield, 'from_date', 'to_date'),
  ],
  [FieldType.firstcreatedfield, change],
  [FieldType.lastupdatedfield, change],
  [FieldType.timefield, () => pick(['08:00:00', '14:05:00', ''])],
  [FieldType.yesnofield, () => random() < 0.5],
  [FieldType.singleselectfield, choice, { choices }],
  [FieldType.multipleselectfield, choiceList, { choices }],
  [FieldType.statusfield, () => ({ value: choice() }), { choices }],
  [FieldType.tagsfield, choiceList, { choices }],
  [FieldType.userfield, choiceList],
  [FieldType.linkedrecordfield, choiceList],
  [FieldType.signaturefield, () => pick([{ text: 'Ada' }, { text: 'Bob' }, { image_base64: 'x' }, {}])],
  [
    FieldType.addressfield,
    () => ({ location_city: text(), location_country: choice() }),
    toParts(FieldType.textfield, 'location_city', 'location_country'),
  ],
  [FieldType.fullnamefield, () => ({ first_name: text(), last_name: text() })],
  [FieldType.colorpickerfield, () => listOf(2, () => ({ value: pick(['#3a86ff', '#000000']), name: '' }))],
  [FieldType.formulafield, number, showing(FieldType.numberfield)],
  [FieldType.rollupfield, number, showing(FieldType.ratingfield)],
  [
    FieldType.lookupfield,
    () => listOf(3, () => [choice()]),
    showing(FieldType.singleselectfield, { choices }),
  ],
];

const structure = columns.map(([field_type, , params = {}]): FieldModel => ({
  slug: field_type,
  label: '',
  field_type,
  params,
}));
const fieldsAndParts = getAllParseFields(structure);
const context = { applicationId: 'application', structure, stores };

let recordCount = 0;
function createRecord(id = `record${recordCount++}`): RecordModel {
  const record: RecordModel = { id, application_id: context.applicationId };
  for (const [slug, createValue] of columns) {
    if (random() < 0.85) record[slug] = random() < 0.1 ? null : createValue();
  }
  return record;
}

const createAddress = () => (random() < 0.03 ? 'gone' : pick(fieldsAndParts).slug);
const createDirection = () => pick(['asc', 'desc'] as const);

function createCondition(): FilterConditionModel {
  const createValue = pick<() => unknown>([
    () => undefined,
    text,
    number,
    choice,
    choiceList,
    () => random() < 0.5,
    () => ({ date_mode: 'exact_date', date_mode_value: pick(days) }),
    () => ({ date_mode: 'date_range', date_mode_value: { lower: pick(days), upper: pick([null, ...days]) } }),
  ]);
  return { field: createAddress(), comparison: pick(Object.values(Comparisons)), value: createValue() };
}

function createFilter(depth = 0): FilterGroupModel {
  const createItem = (): FilterItemModel =>
    depth < 2 && random() < 0.3 ? createFilter(depth + 1) : createCondition();
  return { is_group: depth > 0, operator: pick(['and', 'or']), conditions: listOf(3, createItem) };
}

function createReport() {
  const levels = listOf(3, () => ({ field: pick(fieldsAndParts), direction: createDirection() }));
  return {
    filter: createFilter(),
    rules: listOf(3, () => ({ field: createAddress(), direction: createDirection() })),
    visibleFields: listOf(8, () => pick(structure)),
    levels: [...new Map(levels.map((level) => [level.field, level])).values()],
  };
}

function createPipeline({ filter, rules, visibleFields, levels }: ReturnType<typeof createReport>) {
  const test = compileFilter(filter, context);
  return {
    filter: test ? createRecordFilter(test) : (records: Records) => records,
    order: createRecordOrder(getSortOrder(rules, context)),
    group: createRecordGrouping(levels, context),
    ...createRecordFind(visibleFields, context),
  };
}

function changeSome(records: Records): Records {
  const at = upTo(records.length);
  return pick([
    () => records.with(at, createRecord(records[at]!.id)),
    () => records.toSpliced(at, 0, createRecord()),
    () => records.toSpliced(at, upTo(4)),
    () => [...records.toSpliced(at, 1), records[at]!],
    () => records.map((record) => (random() < 0.5 ? createRecord(record.id) : record)),
  ])();
}

function toPlainGroups(groups: readonly RecordGroup[], path: readonly RecordGroup[] = []): PlainGroup[] {
  return groups.map((group) => {
    const innerPath = [...path, group];
    const show = (record: RecordModel) =>
      innerPath.reduce((shown, each) => showInGroup(shown, each, context), record);
    const inside = group.getGroups ? toPlainGroups(group.getGroups(), innerPath) : group.records.map(show);
    return { key: group.key, inside };
  });
}

// Some filters depend on the current day.
beforeAll(() => void vi.useFakeTimers({ now: Date.parse('2026-01-10T12:00:00Z') }));
afterAll(() => void vi.useRealTimers());

test('any report matches the reference implementation, also while records change', () => {
  for (let number = 0; number < REPORTS; number++) {
    const report = createReport();
    const { filter, order, find, getMarks, group } = createPipeline(report);
    let records: Records = Array.from({ length: 5 + upTo(30) }, () => createRecord());
    for (let step = 0; step < 4 && records.length > 0; step++) {
      const query = pick(['', 'a', 'it', 'item', '1', 'Label']);
      const message = `step ${step} of ${JSON.stringify({ query, ...report })}`;

      const ordered = order(filter(records));
      const expected = sortPlainly(filterPlainly(records, report.filter, context), report.rules, context);
      expect(ordered, message).toEqual(expected);
      const found = find(ordered, query);
      if (query) {
        const plain = findPlainly(expected, report.visibleFields, query, context);
        expect({ found, marks: getMarks(found) }, message).toEqual(plain);
      }
      if (report.levels.length > 0) {
        expect(toPlainGroups(group(found)), message).toEqual(groupPlainly(found, report.levels, context));
      }
      records = changeSome(records);
    }
  }
}, 30_000);
