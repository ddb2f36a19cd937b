/*
 * Checks that `getTaskValues` keeps a real due date and turns the platform's placeholder into
 * null.
 */
import { expect, test } from 'vitest';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';
import { getTaskValues } from './taskValues';

test.each([
  ['2027-01-05T00:00:00Z', '2027-01-05T00:00:00Z'],
  // The platform's text for "not set".
  ['-0001-11-30T00:00:00Z', null],
])('a task that is due on %s opens with %s', (date, day) => {
  // The cast allows a record with nothing but the due date.
  const item = { due_date: { to_date: { date, include_time: false } } } as MyWorkRecordModel;
  expect(getTaskValues(item).due_date?.to_date.date).toBe(day);
});
