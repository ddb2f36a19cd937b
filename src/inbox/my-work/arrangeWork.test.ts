import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';
import { defaultMyWorkSettings, type MyWorkSettingsModel } from '@/model/inbox/MyWorkSettingsModel';
import { filterRecords, getSortedRecords, groupedItems } from './arrangeWork';

beforeAll(() => void vi.useFakeTimers({ toFake: ['Date'] }));
afterAll(() => void vi.useRealTimers());
beforeEach(() => {
  UserTimezone.default().setUseTimezone('America/New_York');
  vi.setSystemTime('2024-05-02T02:00:00Z'); // Wednesday 1 May, 22:00 in New York
});

const solutions = new Map([
  ['s1', { name: 'beta' }],
  ['s2', { name: 'Alpha' }],
]);

const item = (id: string, values: Partial<MyWorkRecordModel> = {}) =>
  ({ id, status: '', resolved_date: null, ...values }) as MyWorkRecordModel;
const due = (date: string | null, include_time?: boolean) =>
  ({ due_date: { to_date: { date, include_time } } }) as Partial<MyWorkRecordModel>;

describe('sorting', () => {
  const ids = (items: MyWorkRecordModel[], field: string, direction: 'asc' | 'desc') =>
    getSortedRecords(items, { field, direction } as MyWorkSettingsModel['sort'], solutions)
      .map(({ id }) => id)
      .join(' ');

  test.each([
    {
      field: 'priority',
      items: [
        item('none'),
        item('urgent', { priority: 'urgent' }),
        item('low', { priority: 'low' }),
        item('noPriority', { priority: 'noPriority' }),
        item('high', { priority: 'high' }),
        item('low2', { priority: 'low' }),
      ],
      asc: 'none noPriority low low2 high urgent',
      desc: 'urgent high low low2 none noPriority', // equal items keep their order
    },
    {
      field: 'due_date',
      items: [
        item('none'),
        item('friday', due('2024-05-03T00:00:00Z')),
        item('unreadable', due('soon')),
        item('thursday20:30', due('2024-05-03T00:30:00Z', true)),
        item('april', due('2024-04-30T00:00:00Z')),
      ],
      asc: 'april thursday20:30 friday none unreadable',
      desc: 'none unreadable friday thursday20:30 april',
    },
    {
      field: 'relates_to',
      items: [
        item('beta', { solution: 's1' }),
        item('Alpha', { solution: 's2' }),
        item('gone', { solution: 's3' }),
      ],
      asc: 'gone Alpha beta',
      desc: 'beta Alpha gone',
    },
    {
      field: 'status',
      items: [
        item('done', { status: 'done' }),
        item('Done', { status: 'Done' }),
        item('active', { status: 'Active' }),
      ],
      asc: 'active done Done',
      desc: 'done Done active',
    },
    { field: 'unknown', items: [item('b'), item('a')], asc: 'b a', desc: 'b a' },
  ])('by $field', ({ field, items, asc, desc }) => {
    expect([ids(items, field, 'asc'), ids(items, field, 'desc')]).toEqual([asc, desc]);
  });
});

describe('grouping', () => {
  const group = (group_by: string, items: MyWorkRecordModel[], type = 'open') => {
    const settings = { ...defaultMyWorkSettings, group_by, type } as MyWorkSettingsModel;
    const groups = groupedItems(items, settings, solutions);
    return groups && [...groups].map(([key, members]) => `${key}: ${members.map(({ id }) => id).join(' ')}`);
  };

  test('by due date, counted in the member’s time zone', () => {
    const items = [
      item('in 8 days', due('2024-05-09T00:00:00Z', false)),
      item('in 7 days', due('2024-05-08T00:00:00Z', false)),
      item('today', due('2024-05-01T00:00:00Z', false)),
      item('tonight', due('2024-05-02T03:00:00Z', true)),
      item('yesterday', due('2024-04-30T00:00:00Z', false)),
      item('without the flag', due('2024-05-01T00:00:00Z')),
      item('none'),
    ];
    expect(group('due_date', items)).toEqual([
      'overdue: yesterday',
      'today: today tonight',
      'upcoming: in 7 days',
      'later: in 8 days',
      'no-due-date: without the flag none',
    ]);
  });

  test('by priority, without empty groups', () => {
    const items = [item('a'), item('b', { priority: 'noPriority' }), item('c', { priority: 'urgent' })];
    expect(group('priority', items)).toEqual(['urgent: c', 'no-priority: a b']);
  });

  test('by status and by solution', () => {
    const items = [
      item('a', { status: 'done', solution: 's2' }),
      item('b', { status: 'Done', solution: 'deleted' }),
      item('c', { solution: 's1' }),
      item('d'),
    ];
    expect(group('status', items)).toEqual(['no-status: c d', 'Done: b', 'done: a']);
    expect(group('relates_to', items)).toEqual(['no-relates: d b', 's1: c', 's2: a']);
  });

  test('by closed date, each item in one group', () => {
    const closed = (id: string, resolved_date: string) => item(id, { resolved_date });
    const items = [
      closed('tonight', '2024-05-02T01:00:00Z'),
      closed('Monday', '2024-04-29T12:00:00Z'),
      closed('last May', '2023-05-02T12:00:00Z'),
      closed('long ago', '2023-03-02T12:00:00Z'),
    ];
    expect(group('resolved_date', items, 'closed')).toEqual([
      'today: tonight',
      'last_month: Monday',
      'last_year: last May',
    ]);
    expect(group('resolved_date', items)).toEqual([]); // no open items
  });

  test('only when the settings ask for it', () => {
    expect(group('none', [item('a')])).toBeUndefined();
    expect(filterRecords([item('a'), item('b', { resolved_date: '2024-05-01' })], 'closed')).toHaveLength(1);
  });
});
