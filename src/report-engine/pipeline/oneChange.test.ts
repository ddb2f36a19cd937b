import { expect, test, vi } from 'vitest';
import { Config } from '@/fields/Config';
import { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import { createRecordFilter } from './createRecordFilter';
import { createRecordOrder } from './createRecordOrder';
import { compileFilter } from './filterRecords';
import { createRecordFind } from './findRecords';
import { createRecordGrouping } from './groupRecords';
import type { Records } from './keepBeside';
import { getSortOrder } from './orderRecords';
import { context, getField } from './testRecords';

function createPipeline() {
  const filter = createRecordFilter(
    compileFilter(
      { operator: 'and', conditions: [{ field: 'number', comparison: 'is_greater_than', value: 10 }] },
      context,
    )!,
  );
  const order = createRecordOrder(getSortOrder([{ field: 'number', direction: 'desc' }], context));
  const { find, getMarks } = createRecordFind([getField('text')], context);
  const group = createRecordGrouping([{ field: getField('labels'), direction: 'asc' }], context);
  return (records: Records) => {
    const shown = find(order(filter(records)), 'a');
    return {
      shown,
      marks: getMarks(shown),
      groups: group(shown).map(({ key, records: members }) => ({ key, members })),
    };
  };
}

/** Pseudo-random numbers with repeats, the same in every run. */
const numberAt = (step: number) => (step * 7919) % 101;

const createRecord = (id: number, seed: number): RecordModel => ({
  id: String(id),
  application_id: 'application',
  number: numberAt(seed),
  text: numberAt(seed + 1) % 3 ? 'Garden' : 'House',
  labels: [['a'], ['b', 'c'], []][numberAt(seed + 2) % 3],
});

test('one changed record of 10,000 costs the work of one record', () => {
  const config = Config(FieldType.numberfield);
  const spies = [
    vi.spyOn(config, 'filterPredicate'),
    vi.spyOn(config, 'sortValue'),
    vi.spyOn(Config(FieldType.textfield), 'findValue'),
    vi.spyOn(Config(FieldType.multipleselectfield), 'groupValue'),
  ];
  const run = createPipeline();
  const records = Array.from({ length: 10_000 }, (_, index) => createRecord(index, index));
  run(records);
  for (const spy of spies) expect(spy.mock.calls.length).toBeGreaterThan(1000);
  for (const spy of spies) spy.mockClear();

  run(records.with(5000, { ...records[5000]!, number: 77, text: 'Garage', labels: ['a'] }));
  const [tests, sortKeys, texts, groupKeys] = spies.map((spy) => spy.mock.calls.length);
  expect({ tests, sortKeys }).toEqual({ tests: 1, sortKeys: 1 });
  // Once for the search, once to highlight the cell; the group key, and the group's first record.
  expect(texts).toBeLessThanOrEqual(2);
  expect(groupKeys).toBeLessThanOrEqual(3);
  vi.restoreAllMocks();
});
