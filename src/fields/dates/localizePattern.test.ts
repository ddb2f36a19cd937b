/*
 * Checks rearranged patterns by the text they finally give, since "MMMM" and "LLLL" differ only in
 * the word forms that a language has for its months.
 */
import { expect, test } from 'vitest';
import { formatWallClock } from './formatWallClock';
import { localizePattern } from './localizePattern';
import { asWallClock } from './timeZone';

/**
 * A day of one digit tells "dd" from "d": dates with a month's name lose the zero, "05/02/2026"
 * keeps it.
 */
const day = asWallClock('2026-05-02');

test.each([
  ['en', 'EEEE, MMM d, yyyy', 'Saturday, May 2, 2026'],
  ['de', 'EEEE, MMM d, yyyy', 'Samstag, 2. Mai 2026'],
  ['fr', 'EEEE, MMM d', 'samedi 2 mai'],
  ['pt', 'MMMM dd, yyyy', '2 de maio de 2026'],
  ['ru', 'MMMM dd', '2 мая'],
  ['ru', 'MMMM yyyy', 'май 2026'],
  ['ja', 'EEEE, MMM d, yyyy', '2026年5月2日 土曜日'],
  ['zh-hans', 'MMMM yyyy', '2026年5月'],
  ['de', 'MM/dd/yyyy', '05/02/2026'], // the member's own choice
  ['ko', 'MMM d', 'May 2'], // without texts in this language
])('in "%s", "%s" gives %s', (language, pattern, text) => {
  expect(formatWallClock(day, localizePattern(pattern, language), language)).toBe(text);
});
