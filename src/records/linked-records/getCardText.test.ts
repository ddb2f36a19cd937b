/*
 * Checks the texts that getCardText writes, one row per case: a field, its raw value and the
 * expected text. The rollup, formula and lookup rows wrap the duration or date field below, and
 * must give the same text as that field does by itself.
 */
import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { stores } from '@/stores/stores';
import { getCardText } from './getCardText';

const field = (field_type: string, params: FieldModel['params'] = {}) =>
  ({ slug: 'field', label: '', field_type, params }) as FieldModel;
/**
 * The rows with 5400 seconds expect 3600 + 1800, which is one hour and 30 minutes.
 */
const duration = field('durationfield', { duration_format: 'hh:mm' });
const date = field('datefield', { display_format: 'standard' });
/**
 * The lookup row nests this value as [[day], []], so it has to be unwrapped first.
 */
const day = { date: '2027-01-06T00:00:00Z', include_time: false };

test.each([
  { shown: duration, value: 5400, text: '1 hr 30 mins' },
  { shown: field('rollupfield', { target_field_structure: duration }), value: 5400, text: '1 hr 30 mins' },
  { shown: field('timetrackingfield'), value: { total_duration: 5400 }, text: '1h 30m' },
  { shown: field('timetrackingfield'), value: null, text: '—' },
  { shown: field('timefield'), value: '0001-01-01T15:30:00Z', text: '3:30 PM' },
  { shown: field('fullnamefield'), value: { first_name: '', last_name: 'Rowe' }, text: 'Rowe' },
  { shown: field('userfield'), value: ['invited'], text: 'bo@x.io' },
  { shown: date, value: day, text: 'Jan 6' },
  { shown: field('formulafield', { target_field_structure: date }), value: day, text: 'Jan 6' },
  { shown: field('lookupfield', { target_field_structure: date }), value: [[day], []], text: 'Jan 6' },
])('the card of a linked record writes a $shown.field_type as cells do', ({ shown, value, text }) => {
  // The row of the user field holds only an id, so the store must know that member.
  stores.memberStore.setMembers([{ id: 'invited', email: ['bo@x.io'] }]);
  const record = { id: 'r', application_id: '' } as RecordModel;
  expect(getCardText(shown, value, record, stores)).toBe(text);
});
