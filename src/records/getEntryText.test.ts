import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import '@/stores/stores';
import { getEntryText } from './getEntryText';

const field = (field_type: FieldType, params = {}): FieldModel => ({
  slug: field_type,
  label: field_type,
  field_type,
  params,
});
const task = (text: string) => ({ completed: false, content: { html: `<p>${text}</p>` } });
const structure = [field('textfield'), field('percentfield')];

test.each<[FieldType, object, unknown, string]>([
  ['textareafield', {}, 'Ask first\nThen order', 'Ask first\nThen order'],
  ['percentfield', {}, 42.5, '42.5'],
  ['fullnamefield', {}, { first_name: 'Ada', last_name: 'King' }, 'Ada King'],
  ['richtextareafield', {}, { html: '<p>Goals</p><ul><li><p>Ask</p></li></ul>' }, 'Goals\nAsk'],
  ['checklistfield', {}, { items: [task('Book'), task('Pay')] }, 'Book\nPay'],
  [
    'subitemsfield',
    { structure },
    {
      items: [
        { id: '1', textfield: 'Slides', percentfield: 5 },
        { id: '2', textfield: 'Notes' },
      ],
    },
    'Slides, 5\nNotes',
  ],
  ['timetrackingfield', {}, { time_track_logs: [{ duration: 5400, note: 'Call' }] }, '1h 30m, Call'],
  ['signaturefield', {}, { text: 'Ada King' }, 'Ada King'],
])('all that was typed into a %s can be copied', (type, params, value, text) => {
  expect(getEntryText(field(type, params), value, 'a1')).toBe(text);
});
