import { expect, test } from 'vitest';
import { mergeLists, placeReordered } from './lists';

interface Choice {
  value: string;
  label?: string;
  color?: string;
}

/** "a b:Red" means choice "a" without a label and choice "b" with the label "Red". */
const read = (text: string): Choice[] =>
  text.split(' ').flatMap((entry) => {
    const [value, label] = entry.split(':');
    return value ? [{ value, ...(label && { label }) }] : [];
  });
const write = (list: Choice[]) =>
  list.map(({ value, label }) => (label ? `${value}:${label}` : value)).join(' ');

test.each([
  { what: 'nothing changed', opened: 'a b', mine: 'a b', stored: 'a b', merged: 'a b' },
  { what: 'others added one', opened: 'a b', mine: 'a b', stored: 'a x b', merged: 'a x b' },
  { what: 'both added one', opened: 'a b', mine: 'a m b', stored: 'a b x', merged: 'a m b x' },
  { what: 'both added to an empty list', opened: '', mine: 'm', stored: 'x', merged: 'm x' },
  { what: 'one removed, others added one', opened: 'a b', mine: 'b', stored: 'a b x', merged: 'b x' },
  { what: 'others removed one', opened: 'a b', mine: 'a b m', stored: 'b', merged: 'b m' },
  { what: 'others removed what was changed', opened: 'a b', mine: 'a:New b', stored: 'b', merged: 'a:New b' },
  { what: 'both changed an entry', opened: 'a b', mine: 'a:M b', stored: 'a b:X', merged: 'a:M b:X' },
  {
    what: 'moved, while others added one',
    opened: 'a b c',
    mine: 'c a b',
    stored: 'a x b c',
    merged: 'c a x b',
  },
  { what: 'added beside two equal ones', opened: 'a a', mine: 'a a m', stored: 'a a', merged: 'a a m' },
  { what: 'one of two equal ones removed', opened: 'a b a', mine: 'a b', stored: 'a b a x', merged: 'a b x' },
  { what: 'others moved', opened: 'a b c', mine: 'a b c m', stored: 'c a b', merged: 'c m a b' },
])('merges lists: $what', ({ opened, mine, stored, merged }) => {
  expect(write(mergeLists(read(opened), read(mine), read(stored), ({ value }) => value))).toBe(merged);
});

test('merges lists: two members changed different sides of one entry', () => {
  const opened = [{ value: 'a', label: 'Old', color: 'red' }];
  const mine = [{ value: 'a', label: 'New', color: 'red' }];
  const stored = [{ value: 'a', label: 'Old', color: 'blue' }];
  expect(mergeLists(opened, mine, stored, ({ value }) => value)).toEqual([
    { value: 'a', label: 'New', color: 'blue' },
  ]);
});

test('merges lists: a nested value that was only rebuilt does not replace a new one', () => {
  const opened = [{ value: 'a', look: { icon: 'star', color: 'red' } }];
  const mine = [{ value: 'a', look: { color: 'red', icon: 'star' }, label: 'New' }];
  const stored = [{ value: 'a', look: { icon: 'star', color: 'blue' } }];
  expect(mergeLists<object>(opened, mine, stored, () => 'a')).toEqual([{ ...stored[0], label: 'New' }]);
});

test('merges lists: entries that are no objects are replaced as a whole, by whoever changed them', () => {
  const pairs = (theirs: string, mine: string) => Object.entries({ theirs, mine });
  const merged = mergeLists(pairs('old', 'old'), pairs('old', 'new'), pairs('new', 'old'), ([key]) => key);
  expect(merged).toEqual(pairs('new', 'new'));
});

test('search results are reordered among their own positions', () => {
  expect(placeReordered(['a', 'b', 'c', 'd'], ['d', 'a'], String)).toEqual(['d', 'b', 'c', 'a']);
});
