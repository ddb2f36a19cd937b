/*
 * Runs the icon search on the real groups and compares the number of hits per group, so a group
 * left without icons must be absent from the result.
 */
import { expect, test } from 'vitest';
import { filterIconsByText, groupedIcons } from './groupedIcons';

// "ARC" also finds `archive` among the objects, and "10" finds all dots and arcs because their
// names end in it.
test.each([
  {
    text: '',
    found: {
      status: 7,
      progressDot: 11,
      arcProgress: 11,
      dotPriority: 4,
      barPriority: 5,
      objects: 8,
      numberList: 10,
    },
  },
  { text: 'ARC', found: { arcProgress: 11, objects: 1 } },
  { text: 'priority', found: { dotPriority: 4, barPriority: 5 } },
  { text: 'In progress', found: { status: 1 } },
  { text: '10', found: { progressDot: 11, arcProgress: 11, numberList: 1 } },
  { text: 'zebra', found: {} },
])('icons found for "$text"', ({ text, found }) => {
  const groups = filterIconsByText(groupedIcons, text);
  expect(Object.fromEntries(groups.map(({ name, icons }) => [name, icons.length]))).toEqual(found);
});
