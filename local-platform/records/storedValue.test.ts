import { expect, test } from 'vitest';
import { makeField } from '../applications/newApplication.ts';
import { paragraphs } from '../documents/richText.ts';
import { storedValue } from './storedValue.ts';

const done = { completed: true };
const document = (text: string) => ({ data: paragraphs('', text) });
const at = (time: string) => ({ date: `2027-01-04T${time}:00Z` });
const since = { value: 'open', updated_on: 'Monday' };

test.each([
  {
    type: 'timetrackingfield',
    value: { time_track_logs: [{ duration: 1.2 }, { duration: 0.5 }] },
    stored: { total_duration: 2 },
  },
  {
    type: 'timetrackingfield',
    value: { time_track_logs: [{ time_range: { from_date: at('17:00'), to_date: at('16:00') } }] },
    stored: { total_duration: 3600 },
  },
  {
    type: 'checklistfield',
    value: { items: [done, {}, done] },
    stored: { total_items: 3, completed_items: 2 },
  },
  { type: 'subitemsfield', value: { items: [{}, {}] }, stored: { count: 2 } },
  { type: 'votefield', value: { votes: ['ada', 'eve'] }, stored: { total_votes: 2 } },
  {
    type: 'richtextareafield',
    value: document('Ada <ada@example.test>'),
    stored: { preview: '\nAda &lt;ada@example.test&gt;' },
  },
  { type: 'richtextareafield', value: document(''), stored: { html: '' } },
  { type: 'statusfield', value: { value: 'open' }, stored: since },
  { type: 'statusfield', value: { value: 'done' }, stored: { updated_on: expect.stringMatching(/^\d/) } },
])('a $type is stored with $stored', ({ type, value, stored }) => {
  expect(storedValue(makeField('field', 'Field', type), value, since)).toMatchObject(stored);
});

test('new items get the next numbers, and the others keep theirs', () => {
  const number = makeField('number', 'Number', 'autonumberfield', { starting_number: 10 });
  const field = makeField('items', 'Items', 'subitemsfield', { structure: [number] });
  const stored = storedValue(field, { items: [{ number: 12 }, {}, { number: 10 }, {}] });
  expect(stored).toMatchObject({ items: [{ number: 12 }, { number: 13 }, { number: 10 }, { number: 14 }] });
});
