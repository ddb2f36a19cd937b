/*
 * Checks which types getOfferedTypes lists and which of them it disables, depending on the fields
 * beside the new one, on sub-items and on the migrations of a stored field.
 */
import { expect, test } from 'vitest';
import { FieldType } from '@/model/fields/FieldType';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { getOfferedTypes } from './fieldCatalogue';

const structureOf = (...types: FieldType[]) =>
  types.map((field_type) => ({ slug: field_type, label: field_type, field_type, params: {} }));
const hiddenAutoNumber = { ...structureOf(FieldType.autonumberfield)[0]!, params: { hidden: true } };

/**
 * Starts from an empty structure, which each test overrides as needed, and flattens the sections
 * to names in their order.
 */
function offer(place: Partial<Parameters<typeof getOfferedTypes>[0]>) {
  const sections = getOfferedTypes({ application: defaultApplication, structure: [], ...place });
  const types = sections.flatMap((section) => section.types);
  const namesOf = (offered: typeof types) => offered.map(({ config }) => config.name);
  return { all: namesOf(types), disabled: namesOf(types.filter(({ isDisabled }) => isDisabled)) };
}

test('a table does not offer the auto number, which it has already', () => {
  const { all, disabled } = offer({});
  expect(all).not.toContain(FieldType.autonumberfield);
  // Without any fields, exactly these four lack something that they need.
  expect(disabled).toEqual(['duedatefield', 'countfield', 'rollupfield', 'lookupfield']);
});

test('types become available with the field that they need', () => {
  const structure = structureOf(FieldType.statusfield, FieldType.linkedrecordfield);
  // One status and one linked record are enough for all four.
  expect(offer({ structure }).disabled).toEqual([]);
});

test.each([
  { structure: [hiddenAutoNumber], disabled: [] },
  { structure: structureOf(FieldType.autonumberfield), disabled: ['autonumberfield'] },
])('sub-items have one auto number of their own', ({ structure, disabled }) => {
  // Sub-items have their own list of exclusions, which lets the auto number in and keeps votes
  // out. A hidden auto number does not count as present.
  const offered = offer({ structure, isInSubItems: true });
  expect(offered.all).toContain(FieldType.autonumberfield);
  expect(offered.all).not.toContain(FieldType.votefield);
  expect(offered.disabled).toEqual(disabled);
});

test('a stored field can only become what the platform converts it to, in the order of the list', () => {
  // The migrations are given in reverse to show that the catalogue sets the order.
  expect(offer({ migrations: [FieldType.statusfield, FieldType.textfield] }).all).toEqual([
    'textfield',
    'statusfield',
  ]);
});
