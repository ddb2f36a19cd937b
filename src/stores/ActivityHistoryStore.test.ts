/*
 * Tests the grouping function directly, and the store built on it. Entries are reduced to their
 * ids, so '0 < 1' means that entry 1 is a sub-item of entry 0.
 */
import { expect, test } from 'vitest';
import type { ActivityHistoryItemModel } from '@/model/records/ActivityHistoryItemModel';
import { ActivityHistoryStore, groupHistoryByDate } from './ActivityHistoryStore';

/**
 * By default a real change by the same member, so a test names only what differs. An override
 * replaces a whole property, such as parameters.
 */
const entry = (id: string, time: string, values = {}) =>
  ({
    id,
    action: 'field_update',
    actor_id: 'ann',
    datetime: `2026-03-01T${time}:00Z`,
    parameters: { previous_value: 'old', current_value: 'new' },
    ...values,
  }) as ActivityHistoryItemModel;

const outline = (entries: ActivityHistoryItemModel[]) =>
  entries.map(({ id, subItems = [] }) => [id, ...subItems.map((item) => item.id)].join(' < '));

// The gap is cut to whole minutes and must be below 3: from 10:02 to 10:00 it is 2, which merges,
// and from 10:03 it is 3, which doesn't. In the last row, both entries of 10:28 are 2 minutes from
// the head, so they join the sub-item it has already.
test.each([
  { times: ['10:00', '10:30'], expected: ['0 < 1'] },
  { times: ['10:30', '10:00'], expected: ['0', '1'] },
  { times: ['10:02', '10:00'], expected: ['0 < 1'] },
  { times: ['10:03', '10:00'], expected: ['0', '1'] },
  // Later entries with the same time are merged into the entry before them, never into each other
  { times: ['10:30', '10:00', '10:00'], expected: ['0', '1', '2'] },
  { times: ['10:30', '10:30', '10:28', '10:28'], expected: ['0 < 1 < 2 < 3'] },
])('updates at $times', ({ times, expected }) => {
  expect(outline(groupHistoryByDate(times.map((time, index) => entry(String(index), time))))).toEqual(
    expected,
  );
});

test('updates on either side of another action stay apart', () => {
  // Entry 2 is compared with the last result, the field_create, and not with entry 0, though that
  // is just 2 minutes away.
  const entries = [entry('0', '10:02'), entry('1', '10:01', { action: 'field_create' }), entry('2', '10:00')];
  expect(outline(groupHistoryByDate(entries))).toEqual(['0', '1', '2']);
});

test('the history shows only changes, newest first, and can be filtered by member', () => {
  const files = (...names: string[]) => names.map((filename) => ({ metadata: { filename } }));
  // For a file field only the names count, so another order is no change while another name is.
  const fileChange = (previous_value: unknown, current_value: unknown) => ({
    parameters: { field_from: { field_type: 'filefield' }, previous_value, current_value },
  });
  const store = new ActivityHistoryStore();
  store.setActivityHistory([
    entry('created', '09:00', { action: 'field_create' }),
    entry('same', '09:10', { parameters: { previous_value: { a: 1, b: 2 }, current_value: { b: 2, a: 1 } } }),
    entry('reordered', '09:20', fileChange(files('x', 'y'), files('y', 'x'))),
    entry('renamed', '09:30', fileChange(files('x'), files('z'))),
    entry('bob', '09:40', { actor_id: 'bob' }),
    entry('latest', '09:50'),
  ]);
  expect(outline(store.getActivityHistory)).toEqual(['latest', 'bob', 'renamed', 'created']);
  // Ordered by each member's newest entry: ann's is at 09:50, bob's at 09:40.
  expect(store.availableUserIdsInFilter).toEqual(['ann', 'bob']);
  store.setFilterByUser('bob');
  expect(outline(store.getActivityHistory)).toEqual(['bob']);
});

test('another record starts with an empty history, without the filter', () => {
  const store = new ActivityHistoryStore();
  store.openRecord('one');
  store.setActivityHistory([entry('0', '10:00')]);
  store.setFilterByUser('ann');
  // Opening the same record again returns early, so its history and the filter stay.
  store.openRecord('one');
  expect(outline(store.getActivityHistory)).toEqual(['0']);
  store.openRecord('two');
  expect(store).toMatchObject({ activityHistory: [], availableUserIdsInFilter: [], filterByUser: '' });
});
