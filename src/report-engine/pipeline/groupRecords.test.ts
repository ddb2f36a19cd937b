import { describe, expect, test } from 'vitest';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import { stores } from '@/stores/stores';
import { createRecordGrouping, type GroupLevel } from './groupRecords';
import { isRecordRow, toGroupRows } from './groupRows';
import { context, getField, idsOf, recordsWith } from './testRecords';

const by = (slug: string, direction: 'asc' | 'desc' = 'asc'): GroupLevel => ({
  field: getField(slug),
  direction,
});

function keysOf(records: RecordModel[], level: GroupLevel): string[] {
  return createRecordGrouping([level], context)(records).map(({ key }) => key);
}

test.each([
  { level: by('text', 'desc'), values: ['10', '9', 'x'], keys: ['x', '9', '10'] },
  { level: by('text'), values: ['b', null, 'a', 'b'], keys: ['', 'a', 'b'] },
  {
    level: by('status'),
    values: [{ value: 'complete' }, { value: 'open' }, null],
    keys: ['(Empty)', 'Open', 'Complete'],
  },
  { level: by('agreed'), values: [false, true, null], keys: ['true', 'false'] },
  {
    level: by('due', 'desc'),
    values: [
      null,
      { to_date: { date: '2000-01-01T00:00:00Z', include_time: false } },
      { to_date: { date: '2000-01-01T00:00:00Z', include_time: false }, status_is_completed: true },
    ],
    keys: ['Overdue', 'Complete', '(Empty)'],
  },
])('groups by $level.field.slug, $level.direction', ({ level, values, keys }) => {
  expect(keysOf(recordsWith(level.field.slug, ...values), level)).toEqual(keys);
});

test('groups by a lookup of a lookup are sorted, and collapse one by one', () => {
  const status = getField('status');
  const lookupOf = (target: FieldModel): FieldModel => ({
    ...target,
    field_type: FieldType.lookupfield,
    params: { target_field_structure: target },
  });
  const records = recordsWith('status', [[[[{ value: 'complete' }]]]], [[[[{ value: 'open' }]]]]);
  const level: GroupLevel = { field: lookupOf(lookupOf(status)), direction: 'asc' };
  const groups = createRecordGrouping([level], context)(records);
  expect(groups.map(({ key, collapseValue, color }) => [key, collapseValue, color])).toEqual([
    ['open', '0', '#000000'],
    ['complete', '1', '#000001'],
  ]);
});

test('records with a tag of the workspace are in its group', () => {
  const tag = { id: 't1', label: 'Urgent', solution: '', records: [] };
  stores.tagsStore.setTags([tag]);
  const field = { ...getField('labels'), field_type: FieldType.tagsfield, params: {} };
  const records = recordsWith('labels', ['t1'], [], ['t1']);
  expect(keysOf(records, { field, direction: 'asc' })).toEqual(['(Empty)', 'Urgent']);
});

test('groups of members are in the order of their names, in any alphabet', () => {
  const names = ['Zoe', 'Özlem', 'Łukasz', 'Äbi', 'Bo'];
  stores.memberStore.setMembers(names.map((first_name) => ({ id: first_name, fullName: { first_name } })));
  const field = { ...getField('text'), field_type: FieldType.userfield };
  const records = recordsWith('text', ...names.map((name) => [name]));
  expect(keysOf(records, { field, direction: 'asc' })).toEqual(['Äbi', 'Bo', 'Łukasz', 'Özlem', 'Zoe']);
});

test('only records without any member are in the group for nobody, which collapses by itself', () => {
  stores.memberStore.setMembers([
    { id: 'ada', fullName: { first_name: 'Ada' } },
    { id: 'invited', fullName: {}, email: ['bo@x.io'] },
  ]);
  const field = { ...getField('text'), field_type: FieldType.userfield };
  const records = recordsWith('text', ['left', 'ada'], ['left'], ['invited'], []);
  const groups = createRecordGrouping([{ field, direction: 'asc' }], context)(records);
  const shown = groups.map(({ key, collapseValue, records: held }) => [key, collapseValue, idsOf(held)]);
  expect(shown.toSorted()).toEqual([
    ['', 'Empty', '13'],
    ['ada', 'Ada', '0'],
    ['invited', 'bo@x.io', '2'],
  ]);
});

test('a collapsed day stays collapsed when another of its records comes first', () => {
  const times = ['2024-05-15T10:00:00.123456Z', '2024-05-15T12:00:00.123456Z'].map((on) => ({ by: '', on }));
  const closedKeyOf = (...values: unknown[]) =>
    createRecordGrouping([by('created')], context)(recordsWith('created', ...values))[0]?.collapseValue;
  expect(closedKeyOf(...times)).toBe('2024-05-15T00:00:00.000Z');
  expect(closedKeyOf(...times.toReversed())).toBe('2024-05-15T00:00:00.000Z');
});

test('ranges that lack an end are in one group, which is named after none of them, and comes last', () => {
  const day = (date: string | null) => ({ date, include_time: false });
  const field = { ...getField('text'), field_type: FieldType.daterangefield };
  const records = recordsWith(
    'text',
    { from_date: day('2024-05-01'), to_date: day(null) },
    { from_date: null, to_date: day('2024-05-09') },
    { from_date: day('2024-05-02'), to_date: day('2024-05-03') },
  );
  const groups = createRecordGrouping([{ field, direction: 'asc' }], context)(records);
  expect(groups.map(({ records: { length }, value }) => [length, value])).toEqual([
    [1, records[2]!.text],
    [2, undefined],
  ]);
});

test('days of a lookup are the days that the member sees', () => {
  UserTimezone.default().setUseTimezone('America/New_York');
  const target = { ...getField('created'), slug: 'target' };
  const field = {
    ...getField('created'),
    field_type: FieldType.lookupfield,
    params: { target_field_structure: target },
  };
  const moments = ['2024-05-10T02:00:00Z', '2024-05-10T12:00:00Z'].map((on) => [{ by: '', on }]);
  const groups = createRecordGrouping(
    [{ field, direction: 'asc' }],
    context,
  )(recordsWith('created', ...moments));
  expect(groups.map(({ collapseValue }) => collapseValue)).toEqual([
    '2024-05-09T00:00:00.000Z',
    '2024-05-10T00:00:00.000Z',
  ]);
  UserTimezone.default().setUseTimezone('UTC');
});

describe('rows of a grouped list', () => {
  const records: RecordModel[] = [
    { id: '1', application_id: '', labels: ['a', 'b'], text: 'x' },
    { id: '2', application_id: '', labels: ['b'], text: 'y' },
    { id: '3', application_id: '', labels: ['a', 'a'], text: 'y' },
  ];
  const groupBy = createRecordGrouping([by('labels'), by('text')], context);
  const show = (closed: string[], openOnly: boolean) => {
    const isOpen = (_field: unknown, value: string, parents: readonly string[]) =>
      !closed.includes([...parents, value].join('|'));
    return toGroupRows(groupBy(records), { isOpen, context, openOnly }).map((row) =>
      isRecordRow(row)
        ? `${row.type} ${row.record.id} ${String(row.record.labels)}`
        : `${row.type} ${row.titleValue} ${row.countRecords}`,
    );
  };

  test('a record is in the group of each of its values, with only that value', () => {
    expect(show([], true)).toEqual([
      'FirstGroup a 2',
      'SecondGroup x 1',
      '3 1 a',
      'SecondGroup y 1',
      '3 3 a',
      'FirstGroup b 2',
      'SecondGroup x 1',
      '3 1 b',
      'SecondGroup y 1',
      '3 2 b',
    ]);
  });

  test('the content of collapsed groups is omitted from the rendered list, and marked in the full one', () => {
    expect(show(['_0', '_1|x'], true)).toEqual([
      'FirstGroup a 2',
      'FirstGroup b 2',
      'SecondGroup x 1',
      'SecondGroup y 1',
      '3 2 b',
    ]);
    expect(show(['_0'], false).slice(0, 6)).toEqual([
      'FirstGroup a 2',
      '4 x 1',
      '4 1 a',
      '4 y 1',
      '4 3 a',
      'FirstGroup b 2',
    ]);
  });
});
