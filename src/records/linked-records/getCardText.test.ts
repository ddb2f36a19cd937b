import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { stores } from '@/stores/stores';
import { getCardText } from './getCardText';

const field = (field_type: string, params: FieldModel['params'] = {}) =>
  ({ slug: 'field', label: '', field_type, params }) as FieldModel;
const duration = field('durationfield', { duration_format: 'hh:mm' });

test.each([
  { shown: duration, value: 5400, text: '1 hr 30 mins' },
  { shown: field('rollupfield', { target_field_structure: duration }), value: 5400, text: '1 hr 30 mins' },
  { shown: field('timetrackingfield'), value: { total_duration: 5400 }, text: '1h 30m' },
  { shown: field('timetrackingfield'), value: null, text: '—' },
  { shown: field('timefield'), value: '0001-01-01T15:30:00Z', text: '3:30 PM' },
])('the card of a linked record writes a $shown.field_type as cells do', ({ shown, value, text }) => {
  const record = { id: 'r', application_id: '' } as RecordModel;
  expect(getCardText(shown, value, record, stores)).toBe(text);
});
