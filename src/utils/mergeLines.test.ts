import { expect, test } from 'vitest';
import { mergeLines } from './mergeLines';

test.each([
  { what: 'different lines', opened: 'a b c', mine: 'A b c', stored: 'a b C', merged: 'A b C' },
  { what: 'the same line', opened: 'a b', mine: 'a m', stored: 'a x', merged: 'a m x' },
  { what: 'a line, and add one above it', opened: 'a b', mine: 'a B', stored: 'a x b', merged: 'a x B' },
  { what: 'above a line, and that line', opened: 'a b', mine: 'a m b', stored: 'a B', merged: 'a m B' },
  { what: 'all lines, while others added one', opened: 'a b', mine: 'A B', stored: 'a b x', merged: 'A B x' },
  { what: 'the end', opened: 'a', mine: 'a m', stored: 'a x', merged: 'a m x' },
  { what: 'what others left out', opened: 'a b c', mine: 'a b! c', stored: 'a', merged: 'a b!' },
  { what: 'an empty text', opened: '', mine: 'm', stored: 'x', merged: 'm x' },
  { what: 'paragraphs', opened: 'a - b', mine: 'a - b - m', stored: 'a - x - b', merged: 'a - x - b - m' },
  {
    what: 'beside equal lines',
    opened: 'a y b y',
    mine: 'a y b y c y',
    stored: 'x y a y b y',
    merged: 'x y a y b y c y',
  },
  { what: 'the same again', opened: 'a', mine: 'a m', stored: 'a m x', merged: 'a m x' },
])('two members change $what', ({ opened, mine, stored, merged }) => {
  const read = (text: string) => text.split(' ').filter(Boolean);
  const lines = mergeLines(read(opened), read(mine), read(stored));
  expect(lines.join(' ')).toBe(merged);
  expect(mergeLines(read(opened), read(mine), lines)).toEqual(lines);
});

test('a long text in which two members change a line is merged at once', () => {
  const lines = Array.from({ length: 50_000 }, (_, index) => `${index}`);
  const merged = mergeLines(lines, lines.with(20_000, 'mine'), lines.with(20_003, 'theirs'));
  expect(merged.slice(20_000, 20_004)).toEqual(['mine', '20001', '20002', 'theirs']);
  expect(merged).toHaveLength(50_000);
});
