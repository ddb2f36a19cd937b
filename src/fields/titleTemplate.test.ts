/*
 * Checks that title templates survive being read into items, edited and written back, and that
 * fields a title cannot contain are detected and cut. The tests share one structure, which belongs
 * to the table "here". Expected texts depend on the writer adding a space after a field that ends
 * the template.
 */
import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { stringTemplateToTemplateStructure } from './recordTitle';
import {
  addTemplateField,
  availableTitleFieldsStructure,
  cleanupTemplateStructure,
  hasTemplateConfigurationError,
  removeTemplateItem,
  templateStructureToStringTemplate,
} from './titleTemplate';

const field = (slug: string, field_type: FieldType, params = {}): FieldModel => ({
  slug,
  label: slug,
  field_type,
  params,
});
const title = field('title', FieldType.recordtitlefield);
/**
 * "own" links back to the table "here" and "client" to another one, so a title read through "own"
 * would depend on itself. The lookups name their link by slug, and "lost" names one that is not in
 * the list.
 */
const structure = [
  title,
  field('a', FieldType.textfield),
  field('b', FieldType.numberfield),
  field('files', FieldType.filefield),
  field('created', FieldType.firstcreatedfield),
  field('own', FieldType.linkedrecordfield, { linked_application: 'here' }),
  field('client', FieldType.linkedrecordfield, { linked_application: 'clients' }),
  field('ownTitle', FieldType.lookupfield, { linked_field: 'own', target_field_structure: title }),
  field('clientTitle', FieldType.lookupfield, { linked_field: 'client', target_field_structure: title }),
  field('lost', FieldType.lookupfield, { linked_field: 'gone', target_field_structure: title }),
];

// Each template ends in text or in a space, since "[[a]]" alone would be written as "[[a]] ".
test.each(['[[a]] - [[b]] ', 'Order [[a]] done', 'Price [USD] [[a]] ', '[[a_invalid]] '])(
  'the template "%s" is written as it was read',
  (template) => {
    const items = stringTemplateToTemplateStructure(template);
    expect(templateStructureToStringTemplate(items)).toBe(template);
  },
);

test('fields are separated by spaces when they are added and removed', () => {
  const items = ['a', 'b', 'client'].reduce(addTemplateField, stringTemplateToTemplateStructure(''));
  expect(templateStructureToStringTemplate(items)).toBe('[[a]] [[b]] [[client]] ');
  // The items are a, space, b, space, client. Index 2 is b, and the space after it goes too, so a
  // single space is left between the others.
  expect(templateStructureToStringTemplate(removeTemplateItem(items, 2))).toBe('[[a]] [[client]] ');
});

// "INV-" ends in a hyphen, so the field joins it directly; after a word or another field there is
// one space.
test.each([
  ['Order ', 'Order [[a]] '],
  ['[[b]] done', '[[b]] done [[a]] '],
  ['INV-', 'INV-[[a]] '],
])('a field that is added to "%s"', (template, expected) => {
  const items = addTemplateField(stringTemplateToTemplateStructure(template), 'a');
  expect(templateStructureToStringTemplate(items)).toBe(expected);
});

test('a title offers the date and the member of its creation', () => {
  const slugs = availableTitleFieldsStructure(structure).map(({ slug }) => slug);
  expect(slugs.slice(0, 4)).toEqual(['a', 'b', 'created.on', 'created.by']);
});

// "created" is cut because an audit field is offered only as "created.on" and "created.by".
test.each([
  { token: 'client' },
  { token: 'clientTitle' },
  { token: 'created.by' },
  { token: 'created', isCut: true },
  { token: 'gone', isCut: true },
  { token: 'a_invalid', isCut: true },
  { token: 'files', isCut: true },
  { token: 'own', isCut: true, isCyclic: true }, // its titles would depend on each other
  { token: 'ownTitle', isCut: true, isCyclic: true },
  { token: 'lost', isCut: true },
])('a template with $token', ({ token, isCut = false, isCyclic = false }) => {
  const template = `[[a]] [[${token}]] [[b]] `;
  // Everything from the unusable field on is dropped, so "[[b]]" goes as well although it is
  // usable.
  expect(cleanupTemplateStructure(template, 'here', structure)).toBe(isCut ? '[[a]] ' : template);
  const items = stringTemplateToTemplateStructure(template);
  // With an empty application id no link in this structure counts as pointing to its own table, so
  // the cyclic tokens give no error here, while the other cut ones still do.
  expect(hasTemplateConfigurationError(items, '', structure)).toBe(isCut && !isCyclic);
});
