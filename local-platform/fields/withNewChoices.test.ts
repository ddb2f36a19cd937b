/*
 * Tests withNewChoices with pairs of a held and a wanted field, built by small helpers. A row
 * without stored expects undefined, meaning that the request is not accepted as a mere addition of
 * choices.
 */
import { expect, test } from 'vitest';
import type { Field } from '../data/types.ts';
import { withNewChoices } from './withNewChoices.ts';

/**
 * Makes one choice for each letter: 'AB' gives the labels A and B with the values a and b. Later
 * params replace the defaults.
 */
const select = (labels: string, params = {}): Field => ({
  slug: 'area',
  label: 'Area',
  field_type: 'singleselectfield',
  params: {
    new_choices_allowed: true,
    choices: [...labels].map((label) => ({ label, value: label.toLowerCase() })),
    ...params,
  },
});
const items = (...structure: Field[]): Field => ({
  ...select(''),
  field_type: 'subitemsfield',
  params: { structure },
});

// The wanted field also gets another icon, which must neither block the addition nor reach the
// result.
test.each([
  { what: 'adds a choice', held: select('AB'), wanted: select('ABC'), stored: select('ABC') },
  {
    what: 'does not know that of a colleague',
    held: select('ABX'),
    wanted: select('ABC'),
    stored: select('ABXC'),
  },
  {
    what: 'adds one to a column',
    held: items(select('A')),
    wanted: items(select('AB')),
    stored: items(select('AB')),
  },
  {
    what: 'adds one where none may be added',
    held: select('A', { new_choices_allowed: false }),
    wanted: select('AB'),
  },
  { what: 'changes another setting too', held: select('A'), wanted: select('AB', { required: true }) },
  { what: 'removes a column', held: items(select('A'), select('B')), wanted: items(select('AB')) },
])('who may only add choices $what: $stored.params', ({ held, wanted, stored }) => {
  expect(withNewChoices(held, { ...wanted, icon: 'other' })).toEqual(stored);
});
