import { describe, expect, test } from 'vitest';
import type { RecordModel } from '@/model/records/RecordModel';
import type { FilterItemModel } from '@/model/reports/filterTree';
import { compileFilter } from './filterRecords';
import { context, idsOf } from './testRecords';

const base = { application_id: 'application' };
const records: RecordModel[] = [
  { ...base, id: 'a', number: 5, status: { value: 'open' }, address: { location_city: 'Bern' } },
  { ...base, id: 'b', number: 20, status: { value: 'complete' }, address: {} },
  { ...base, id: 'c', number: 50, status: null, address: { location_city: 'Oslo' } },
  { ...base, id: 'd' },
];

const over = (value: unknown) => ({ field: 'number', comparison: 'is_greater_than', value }) as const;
const status = (value: unknown) => ({ field: 'status', comparison: 'is_any_of', value }) as const;
const group = (operator: 'and' | 'or', ...conditions: FilterItemModel[]) => ({
  is_group: true,
  operator,
  conditions,
});

function run(filter: ReturnType<typeof group>, strict = false): string {
  const passes = compileFilter(filter, context, { strict });
  return passes ? idsOf(records.filter(passes)) : 'all';
}

describe('a report filter', () => {
  test.each([
    { name: 'no conditions', filter: group('and'), shown: 'all' },
    { name: 'and', filter: group('and', over(10), status(['complete'])), shown: 'bcd' },
    { name: 'or keeps the order', filter: group('or', status(['complete']), over(40)), shown: 'bcd' },
    { name: 'records without a value stay', filter: group('and', over(100)), shown: 'd' },
    {
      name: 'only records with a value are not empty',
      filter: group('and', { field: 'number', comparison: 'is_not_empty', value: null }),
      shown: 'abc',
    },
    {
      name: 'the type decides what is empty',
      filter: group('and', { field: 'status', comparison: 'is_empty', value: null }),
      shown: 'cd',
    },
    {
      name: 'a condition without a value is ignored',
      filter: group('and', status([]), over(10)),
      shown: 'bcd',
    },
    {
      name: 'nor does an unfinished condition make an "or" match everything',
      filter: group('or', over(10), status([]), over('1,5,0')),
      shown: 'bcd',
    },
    {
      name: 'an emptied group is ignored, at any depth',
      filter: group('and', over(10), group('or'), group('and', group('or'))),
      shown: 'bcd',
    },
    {
      name: 'an emptied group does not make an "or" match everything',
      filter: group('or', over(10), group('and')),
      shown: 'bcd',
    },
    {
      name: 'groups inside groups',
      filter: group('or', over(40), group('and', over(1), status(['open']))),
      shown: 'acd',
    },
    {
      name: 'an incomplete date range is ignored',
      filter: group('and', {
        field: 'number',
        comparison: 'is_within',
        value: { date_mode: 'date_range', date_mode_value: { lower: '2026-01-01', upper: null } },
      }),
      shown: 'all',
    },
    {
      name: 'a period without its number of days is ignored',
      filter: group('and', {
        field: 'number',
        comparison: 'is',
        value: { date_mode: 'past_number_of_days', date_mode_value: '' },
      }),
      shown: 'all',
    },
    {
      name: 'a nested field; also filters records without its value',
      filter: group('and', { field: 'address.location_city', comparison: 'is', value: 'bern' }),
      shown: 'ad',
    },
    {
      name: 'a condition on a deleted field is ignored',
      filter: group('or', over(10), { field: 'gone', comparison: 'is_empty', value: null }),
      shown: 'bcd',
    },
  ])('$name', ({ filter, shown }) => {
    expect(run(filter)).toBe(shown);
  });

  test('strict mode also filters records without a value', () => {
    expect(run(group('and', over(10)), true)).toBe('bc');
    expect(run(group('and', status([])), true)).toBe('');
  });
});
