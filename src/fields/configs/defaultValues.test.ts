/*
 * Compares the default values that the field configurations give with those of emptyRecord on the
 * platform's side. The first test stops the clock and tries time zones in which the same moment
 * falls on different days. The second makes several records from one default and checks that no
 * checklist item is shared.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import type { FieldModel } from '@/model/fields/FieldModel';
import { makeField, newApplication } from '../../../local-platform/applications/newApplication.ts';
import { emptyRecord } from '../../../local-platform/records/emptyRecord.ts';
import { ChecklistFieldConfig } from './ChecklistFieldConfig';
import { DateFieldConfig } from './DateFieldConfig';
import { DueDateFieldConfig } from './DueDateFieldConfig';

// The form completes new records itself, and the platform those that are created without it: both must do the same.

afterEach(() => void vi.useRealTimers());

// At the stopped moment, 02:30 UTC on 14 May, it is still 22:30 on 13 May in New York, so "now" is
// the 13th and "now+2" the 15th. In Auckland it is 14:30 on the 14th, and 20 days later is 3 June.
// A fixed day must not move with the zone.
test.each([
  { stored: 'now', zone: 'UTC', day: '2026-05-14' },
  { stored: 'now', zone: 'America/New_York', day: '2026-05-13' },
  { stored: 'now+2', zone: 'America/New_York', day: '2026-05-15' },
  { stored: 'now+20', zone: 'Pacific/Auckland', day: '2026-06-03' },
  { stored: '2026-12-31', zone: 'America/New_York', day: '2026-12-31' },
])('the default "$stored" is the $day in $zone', ({ stored, zone, day }) => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-05-14T02:30:00Z') });
  // recordTemplate gets no time zone, so it is set on the shared instance, while emptyRecord takes
  // it as an argument. The setting outlasts the test, so each case needs its own.
  UserTimezone.default().setUseTimezone(zone);
  const date = makeField('day', 'Day', 'datefield', { default_value: stored });
  const due = makeField('due', 'Due', 'duedatefield', { default_value: stored });
  const table = newApplication({ account: '', solution: '', name: '', structure: [date, due] });
  const ofForm = {
    day: DateFieldConfig.recordTemplate(date as unknown as FieldModel),
    due: DueDateFieldConfig.recordTemplate(due as unknown as FieldModel),
  };
  for (const record of [emptyRecord(table, zone), ofForm]) {
    // Only the day is compared, so the way in which the rest of the date is written does not
    // matter.
    const expected = { date: expect.stringContaining(day), include_time: false };
    expect(record).toMatchObject({ day: expected, due: { to_date: expected } });
  }
});

test('each new record has checklist items of its own', () => {
  const default_value = { items: [{ id: 'first', assignee: 'ann' }] };
  const list = makeField('list', 'List', 'checklistfield', { default_value });
  const table = newApplication({ account: '', solution: '', name: '', structure: [list] });
  const ofForm = () => ChecklistFieldConfig.recordTemplate(list as unknown as FieldModel);
  const ofPlatform = () => emptyRecord(table).list;
  const values = [ofForm(), ofForm(), ofPlatform(), ofPlatform()] as (typeof default_value)[];
  const items = values.flatMap((value) => value.items);
  expect(items.map(({ assignee }) => assignee)).toEqual(Array(4).fill('ann'));
  // Four records with one item each and the item of the default itself make five ids. An id that
  // was copied instead of made anew would leave fewer.
  expect(new Set([...items, ...default_value.items].map(({ id }) => id)).size).toBe(5);
});
