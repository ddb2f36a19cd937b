import { expect, test } from 'vitest';
import { DEFAULT_YES_NO_LIST } from '@/fields/yesNoChoices';
import { generateChoices, getSelectedValues } from './presetChoices';

const choices = ['Open', 'Hold', 'Done', ''].map((label, index) => ({ label, value: String(index) }));

test.each([
  [['0', '2', 'deleted'], undefined, ['Open', 'Done']],
  [['0', '1', '2', '3'], 'asc', ['Done', 'Hold', 'Open', '']],
  [['0', '1', '2', '3'], 'desc', ['Open', 'Hold', 'Done', '']],
  [null, 'asc', []],
] as const)('a tile for %j in the order %s offers %j', (allowed, sort_direction, labels) => {
  const preset = { allowed_selections: allowed, sort_direction } as unknown as Parameters<
    typeof generateChoices
  >[1];
  expect(generateChoices(choices, preset).map(({ label }) => label)).toEqual(labels);
});

test.each([
  [true, ['Yes']],
  [false, ['No']],
])('a tile with the value %j shows %j as chosen', (value, labels) => {
  const chosen = getSelectedValues(value);
  expect(
    DEFAULT_YES_NO_LIST.filter((choice) => chosen.includes(choice.value)).map(({ label }) => label),
  ).toEqual(labels);
});
