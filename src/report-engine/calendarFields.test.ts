/*
 * Follows the entries of a calendar from a single placeholder to the point where no date field is
 * left, passing the result of each addition to the next. A second test covers the dates that are
 * shown when nothing is set.
 */
import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import {
  addDateField,
  canAddDateField,
  createColor,
  createPlaceholder,
  getDateFields,
  getShownDates,
} from './calendarFields';

const field = (label: string, type: FieldType): FieldModel => ({
  slug: label.toLowerCase(),
  label,
  field_type: type,
  params: {},
});
/**
 * Deliberately out of order: "Created" stands first but must be offered last, and the text field
 * must not be offered at all.
 */
const structure = [
  field('Created', 'firstcreatedfield'),
  field('Start', 'datefield'),
  field('Name', 'textfield'),
  field('Due', 'duedatefield'),
];

test('dates are offered by name, the creation date last; each gets the next free colour', () => {
  const dateFields = getDateFields(structure);
  expect(dateFields.map(({ label }) => label)).toEqual(['Due', 'Start', 'Created']);

  // A lone placeholder is filled instead of getting a neighbour, so the list keeps one entry, with
  // the placeholder's colour.
  const first = addDateField(dateFields, [createPlaceholder()]);
  expect(first).toEqual([{ slug: 'due', color: { background: '#B7E3FB', font: '#2E3538' } }]);
  const second = addDateField(dateFields, first);
  expect(second.at(-1)).toMatchObject({ slug: 'start', color: { background: '#B3EFFE' } });

  // A colour that is free again is used again.
  const recoloured = [{ ...first[0]!, color: createColor('#883CD0') }, second[1]!];
  // The dark background gets a white font, and the first automatic colour is now unused.
  expect(recoloured[0]!.color.font.toLowerCase()).toBe('#ffffff');
  const third = addDateField(dateFields, recoloured);
  expect(third.at(-1)).toMatchObject({ slug: 'created', color: { background: '#B7E3FB' } });
  // The limit is the smaller of 10 and the number of date fields, here 3: two entries leave room
  // for another, three do not.
  expect(canAddDateField(dateFields, second)).toBe(true);
  expect(canAddDateField(dateFields, third)).toBe(false);
});

// "name" is not a date. Where it is the only visible field, the first date by label is shown:
// "due", which sorts before "start".
test.each([
  { visible: ['name', 'due', 'created'], expected: ['due', 'created'] },
  { visible: ['name'], expected: ['due'] },
])('a calendar without a setting shows $expected when $visible are visible', ({ visible, expected }) => {
  expect(getShownDates(structure, visible).map(({ slug }) => slug)).toEqual(expected);
});
