import { expect, test } from 'vitest';
import { makeField, newApplication } from '../applications/newApplication.ts';
import { emptyRecord } from './emptyRecord.ts';
import { storedValue } from './storedValue.ts';

const done = { completed: true };
const since = { value: 'open', updated_on: 'Monday' };

test.each([
  {
    type: 'timetrackingfield',
    value: { time_track_logs: [{ duration: 1.2 }, { duration: 0.5 }] },
    stored: { total_duration: 2 },
  },
  {
    type: 'checklistfield',
    value: { items: [done, {}, done] },
    stored: { total_items: 3, completed_items: 2 },
  },
  { type: 'subitemsfield', value: { items: [{}, {}] }, stored: { count: 2 } },
  { type: 'votefield', value: { votes: ['ada', 'eve'] }, stored: { total_votes: 2 } },
  { type: 'statusfield', value: { value: 'open' }, stored: since },
  { type: 'statusfield', value: { value: 'done' }, stored: { updated_on: expect.stringMatching(/^\d/) } },
])('a $type is stored with $stored', ({ type, value, stored }) => {
  expect(storedValue(makeField('field', 'Field', type), value, since)).toMatchObject(stored);
});

test.each([
  { value: 'now', days: 0 },
  { value: 'now+3', days: 3 },
])('the default date "$value" is $days days from today', ({ value, days }) => {
  const structure = [makeField('day', 'Day', 'datefield', { default_value: value })];
  const { day } = emptyRecord(newApplication({ account: '', solution: '', name: '', structure }));
  const moment = Date.parse((day as { date: string }).date);
  expect(Math.abs(moment - Date.now() - days * 86_400_000)).toBeLessThan(60_000);
});
