/*
 * Checks how a template such as "[[state]] - [[client]]" becomes a title. The templates share one
 * structure of four fields and one record with a value for each; the later tests cover values that
 * come partly from the form, and the parsing alone.
 */
import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { generateTitle, stringTemplateToTemplateStructure } from './recordTitle';

const choices = [{ value: 'open', label: 'Open' }];
const structure = [
  { slug: 'client', label: 'Client', field_type: FieldType.textfield, params: {} },
  { slug: 'state', label: 'State', field_type: FieldType.statusfield, params: { choices } },
  { slug: 'files', label: 'Files', field_type: FieldType.filefield, params: {} },
  {
    slug: 'first_created',
    label: 'Created',
    field_type: FieldType.firstcreatedfield,
    params: { date_format: 'days_ago' },
  },
] as FieldModel[];
/**
 * Ten o'clock in UTC is still March 5 in nearly every time zone, which matters as the title shows
 * the member's day.
 */
const values = {
  client: 'Harbor',
  state: { value: 'open' },
  files: [{ name: 'plan.pdf' }],
  first_created: { by: 'm1', on: '2024-03-05T10:00:00.000Z' },
};

test.each([
  ['[[state]] - [[client]]', 'Open - Harbor'],
  ['Order [[client]] done', 'Order Harbor done'],
  ['Price [USD]', 'Price USD'],
  ['Just text', 'Just text'],
  ['[[client_invalid]][[gone]][[files]][[first_created]]!', '!'], // fields that cannot be part of a title are empty
  ['[[first_created.on]]', 'Mar 5, 2024'],
  [null, ''],
])('the template %s gives "%s"', (template, title) => {
  const source = { structure, template, applicationId: 'a1', isCreateRecord: true, formValues: values };
  expect(generateTitle(source)).toBe(title);
});

test('values missing in the form are taken from the existing record', () => {
  const source = { structure, template: '[[client]]/[[state]]', applicationId: 'a1', isCreateRecord: false };
  // The form lacks the state, so "Open" comes from the record, while "Vault" replaces "Harbor".
  const title = generateTitle({ ...source, currentRecord: values, formValues: { client: 'Vault' } });
  expect(title).toBe('Vault/Open');
});

test('spaces between two fields are kept as text', () => {
  // Only the ends of the whole template are trimmed, so the last space goes and the one between
  // the fields stays.
  expect(stringTemplateToTemplateStructure('[[a]] [[b]] ').map((item) => item.value)).toEqual([
    'a',
    ' ',
    'b',
  ]);
});
