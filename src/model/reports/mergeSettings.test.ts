import { expect, test } from 'vitest';
import type { FilterGroupModel, FilterItemModel } from './filterTree';
import { mergeFilter } from './mergeSettings';

const is = (field: string, value: string): FilterItemModel => ({ field, comparison: 'is', value });
const group = (...conditions: FilterItemModel[]): FilterGroupModel => ({
  is_group: true,
  operator: 'or',
  conditions,
});
const all = (...conditions: FilterItemModel[]): FilterGroupModel => ({ operator: 'and', conditions });

test.each([
  {
    name: 'keeps a condition that another member has added',
    opened: all(is('status', 'open')),
    mine: all(is('status', 'done')),
    stored: all(is('status', 'open'), is('owner', 'Priya')),
    merged: all(is('status', 'done'), is('owner', 'Priya')),
  },
  {
    name: 'does not bring back what another member has removed',
    opened: all(is('status', 'open'), is('owner', 'Priya')),
    mine: all(is('status', 'open'), is('owner', 'Priya'), is('title', 'a')),
    stored: all(is('status', 'open')),
    merged: all(is('status', 'open'), is('title', 'a')),
  },
  {
    name: 'removes one of two conditions on the same field',
    opened: all(is('title', 'a'), is('title', 'b')),
    mine: all(is('title', 'b')),
    stored: all(is('title', 'a'), is('title', 'b'), is('owner', 'Priya')),
    merged: all(is('title', 'b'), is('owner', 'Priya')),
  },
  {
    name: 'merges within a group',
    opened: all(group(is('status', 'open'))),
    mine: all(group(is('status', 'open'), is('title', 'mine'))),
    stored: { ...all(group(is('status', 'open'), is('owner', 'Priya'))), operator: 'or' as const },
    merged: {
      ...all(group(is('status', 'open'), is('title', 'mine'), is('owner', 'Priya'))),
      operator: 'or' as const,
    },
  },
])('a filter $name', ({ opened, mine, stored, merged }) => {
  expect(mergeFilter(opened, mine, stored)).toEqual(merged);
});
