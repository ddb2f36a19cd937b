/*
 * Checks how settings are merged when two members change them at the same time. Each case gives
 * the settings as they were opened, as this member left them (`mine`) and as another member has
 * stored them since, with the expected result. A difference between opened and mine is this
 * member's change, and one between opened and stored is the other's. Filters, sort rules and
 * highlighting rules are covered in turn, because each finds matching entries in its own way.
 */
import { expect, test } from 'vitest';
import type { FilterGroupModel, FilterItemModel } from './filterTree';
import { mergeFilter, mergeRules, mergeSpotlights } from './mergeSettings';
import type { SortRuleModel } from './SortRuleModel';
import type { SpotlightRuleModel } from './SpotlightRuleModel';

const is = (field: string, value: string): FilterItemModel => ({ field, comparison: 'is', value });
/**
 * A nested group, marked by `is_group`, while `all` builds the outermost filter, which has no such
 * mark.
 */
const group = (...conditions: FilterItemModel[]): FilterGroupModel => ({
  is_group: true,
  operator: 'or',
  conditions,
});
const all = (...conditions: FilterItemModel[]): FilterGroupModel => ({ operator: 'and', conditions });

// Conditions have no ids, so they are matched by field and number. In the third case, "a" is
// `title#0` and "b" is `title#1`. The remaining "b" equals the second one and keeps `title#1`, so
// "a" counts as removed; matched by place, "b" would look like a changed "a". In the fourth, the
// stored "end" keeps `due_date#1`, and "later end" takes the same key because "start" has taken
// the first. In the last, the outer operator becomes "or", since only the other member changed it.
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
    name: 'changes the end of a period of which another member removes the start',
    opened: all(is('due_date', 'start'), is('due_date', 'end')),
    mine: all(is('due_date', 'start'), is('due_date', 'later end')),
    stored: all(is('due_date', 'end')),
    merged: all(is('due_date', 'later end')),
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

const by = (field: string, direction: SortRuleModel['direction'] = 'asc') => ({ field, direction });

// Sort rules are matched by field alone, so one with a new direction is still the same rule. In
// the second case, this member only moved the rules and the other only turned one around, and both
// changes survive.
test.each([
  {
    name: 'keep those that another member has added',
    opened: [],
    mine: [by('status')],
    stored: [by('owner')],
    merged: [by('status'), by('owner')],
  },
  {
    name: 'keep a direction that another member has changed',
    opened: [by('status'), by('owner')],
    mine: [by('owner'), by('status')],
    stored: [by('status', 'desc'), by('owner')],
    merged: [by('owner'), by('status', 'desc')],
  },
])('sort rules $name', ({ opened, mine, stored, merged }) => {
  expect(mergeRules(opened, mine, stored)).toEqual(merged);
});

/**
 * `filter` comes after the changes, so these can only set the type and the color. The conditions
 * are the remaining arguments.
 */
const paint = (changes: Partial<SpotlightRuleModel>, ...fields: SpotlightRuleModel['filter']['fields']) => ({
  type: 'record' as const,
  color: 'red',
  ...changes,
  filter: { operator: 'and' as const, groups: null, fields },
});
const open = { field: 'status', comparison: 'is', value: 'open' } as const;
/**
 * Differs from `open` only in its value, so it counts as a change of that condition, not as
 * another one.
 */
const done = { ...open, value: 'done' };
const high = { field: 'priority', comparison: 'is', value: 'high' } as const;

// In the first two cases no rule was added, removed or moved, so the rules are merged place by
// place, down to single properties and conditions. In the last two the numbers of rules differ,
// and only equal rules are matched as a whole. The equality must ignore the order of keys:
// otherwise the stored copy of the removed rule would look like a new one and come back.
test.each([
  {
    name: 'merges the changes of two members in one rule',
    opened: [paint({}, open), paint({}, high)],
    mine: [paint({ type: 'field' }, open), paint({}, high)],
    stored: [paint({}, done), paint({ color: 'blue' }, high)],
    merged: [paint({ type: 'field' }, done), paint({ color: 'blue' }, high)],
  },
  {
    name: 'keeps the conditions that both have added',
    opened: [paint({}, open)],
    mine: [paint({}, open, high)],
    stored: [paint({}, open, { ...high, field: 'owner' })],
    merged: [paint({}, open, high, { ...high, field: 'owner' })],
  },
  {
    name: 'does not mix different rules after one was removed',
    opened: [paint({}, open), paint({}, high)],
    mine: [paint({}, high)],
    stored: [paint({}, open), paint({}, high), paint({ color: 'blue' }, done)],
    merged: [paint({}, high), paint({ color: 'blue' }, done)],
  },
  {
    name: 'recognises a removed rule when its keys are stored in another order',
    opened: [paint({}, open), paint({}, high)],
    mine: [paint({}, high)],
    stored: [
      paint({}, { value: 'open', comparison: 'is', field: 'status' }),
      paint({}, high),
      paint({}, done),
    ],
    merged: [paint({}, high), paint({}, done)],
  },
])('highlighting $name', ({ opened, mine, stored, merged }) => {
  expect(mergeSpotlights(opened, mine, stored)).toEqual(merged);
});
