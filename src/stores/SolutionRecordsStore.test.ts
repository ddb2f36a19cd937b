/*
 * Tests how SolutionRecordsStore shares the records of an application between reports and how
 * narrowly it notifies observers. The cases fill a store, act on it, and then compare ids, titles
 * or references. Several rely on records and report ids being stored apart, so that one can be
 * replaced or cleared while the other stays.
 */
import { autorun } from 'mobx';
import { expect, test } from 'vitest';
import type { RecordModel } from '@/model/records/RecordModel';
import { SolutionRecordsStore } from './SolutionRecordsStore';

function makeRecord(id: string, values: Partial<RecordModel> = {}): RecordModel {
  return { id, application_id: 'app', title: id, ...values };
}

const ids = (records: readonly { id: string }[]) => records.map(({ id }) => id);

test('one change among 10,000 records replaces that record alone', () => {
  const store = new SolutionRecordsStore();
  // Frozen records make any write in place throw, so the update has to build a new object.
  const records = Array.from({ length: 10_000 }, (_, index) => Object.freeze(makeRecord(`r${index}`)));
  store.setRecords('app', records);
  store.setRecords('other', [makeRecord('x', { application_id: 'other' })]);

  const seen: (readonly RecordModel[])[] = [];
  let otherRuns = 0;
  const stops = [
    autorun(() => seen.push(store.availableRecords('app'))),
    autorun(() => {
      store.availableRecords('other');
      otherRuns += 1;
    }),
  ];
  store.updateRecordsValues('app', { id: 'r5000', title: 'new' });
  stops.forEach((stop) => stop());

  const [before = [], after = []] = seen;
  // Compares by reference, so a record that was copied without a change would show up here as
  // well.
  expect(after.filter((record, index) => record !== before[index])).toEqual([
    makeRecord('r5000', { title: 'new' }),
  ]);
  expect(after[4999]).toBe(records[4999]);
  // The first observer runs at the start and after the update; the one for the other application
  // runs only at the start.
  expect([seen.length, otherRuns]).toEqual([2, 1]);
});

test('a report shows the records of its set that are not deleted, in the order of the application', () => {
  const store = new SolutionRecordsStore();
  const [a, b, c] = ['a', 'b', 'c'].map((id) => makeRecord(id)) as [RecordModel, RecordModel, RecordModel];
  store.setRecords('app', [a, b, c]);
  // No ids are stored for the report yet, so it shows all the available records.
  expect(ids(store.availableRecordsForReport('app', 'report'))).toEqual(['a', 'b', 'c']);

  store.setRecordsForReport('report', [c, a]);
  expect(ids(store.availableRecordsForReport('app', 'report'))).toEqual(['a', 'c']);

  store.updateRecordsValues('app', { id: 'a', deleted_date: { date: '2024-01-01T00:00:00.000Z' } });
  // A deletion date of null counts as not deleted, so 'c' stays while 'a' goes.
  store.updateRecordsValues('app', { id: 'c', deleted_date: { date: null } });
  expect(ids(store.availableRecordsForReport('app', 'report'))).toEqual(['c']);

  // Only the records are cleared. The ids 'c' and 'a' are still held for the report, so it is
  // narrowed again once fresh records arrive.
  store.resetRecords();
  store.setRecords('app', [a, b, c]);
  expect(ids(store.availableRecordsForReport('app', 'report'))).toEqual(['a', 'c']);
});

test.each<{ name: string; act: (store: SolutionRecordsStore) => void; titles: (string | undefined)[] }>([
  {
    name: 'addRecord keeps a held record',
    act: (store) => store.addRecord('app', makeRecord('a', { title: 'new' })),
    titles: ['a', 'b'],
  },
  {
    name: 'addRecord refuses a record of another application',
    act: (store) => store.addRecord('app', makeRecord('c', { application_id: 'other' })),
    titles: ['a', 'b'],
  },
  {
    name: 'mergeRecords replaces in place and appends',
    act: (store) => store.mergeRecords('app', [makeRecord('c'), makeRecord('a', { title: 'new' })]),
    titles: ['new', 'b', 'c'],
  },
  {
    name: 'updateRecordsValues adds nothing',
    act: (store) => store.updateRecordsValues('app', makeRecord('c')),
    titles: ['a', 'b'],
  },
  {
    name: 'one field of many records',
    // The store holds 'b', which gets the new title; 'c' is not held and is skipped.
    act: (store) => store.updateRecordsValueByApplicationId('app', 'title', { b: 'new', c: 'new' }),
    titles: ['a', 'new'],
  },
  {
    name: 'setRecords holds the later of two with one id, at the place of the first',
    act: (store) =>
      store.setRecords('app', [makeRecord('a'), makeRecord('b'), makeRecord('a', { title: 'new' })]),
    titles: ['new', 'b'],
  },
])('$name', ({ act, titles }) => {
  const store = new SolutionRecordsStore();
  store.setRecords('app', [makeRecord('a'), makeRecord('b')]);
  act(store);
  expect(store.getRecords('app').map(({ title }) => title)).toEqual(titles);
});

// The filter leaves no record in the first call and the second passes none, so both return before
// a collection is made.
test('records of another application create no collection', () => {
  const store = new SolutionRecordsStore();
  store.addRecord('app', makeRecord('a', { application_id: 'other' }));
  store.addRecords('app', []);
  expect(store.recordMaps.size).toBe(0);
});

test('a report notices that another screen has replaced its records, but not that one was deleted', () => {
  const store = new SolutionRecordsStore();
  const [a, b] = [makeRecord('a'), makeRecord('b')];
  store.setRecords('app', [a, b]);
  store.setRecordsForReport('widget', [a]);
  store.updateRecordsValues('app', { id: 'a', deleted_date: { date: '2026-01-01', by: 'm1' } } as never);
  expect(store.hasRecordsOfReport('app', 'widget')).toBe(true);
  // The new collection holds only 'b', while the report still lists 'a'.
  store.setRecords('app', [b]);
  expect(store.hasRecordsOfReport('app', 'widget')).toBe(false);
  store.mergeRecords('app', [a]);
  expect(store.hasRecordsOfReport('app', 'widget')).toBe(true);
  store.resetRecords();
  // The report's ids are still known, but there is no collection to find them in.
  expect(store.hasRecordsOfReport('app', 'widget')).toBe(false);
});
