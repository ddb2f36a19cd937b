/*
 * Checks that the pieces returned by getTextDifference rebuild both inputs, within two seconds
 * even for thousands of words. The cases vary in length so that character, word and line
 * comparison are all reached.
 */
import { expect, test } from 'vitest';
import { getTextDifference } from './textDifference';

const words = (count: number, name: string) =>
  Array.from({ length: count }, (_, index) => `${name}${index}`).join(' ');

test.each([
  { name: 'a changed letter', previous: 'abc', current: 'abd' },
  { name: 'one emoji among others', previous: '👍🏽 done 👩‍🚀', current: '👍 done 👩‍💻' },
  { name: 'a letter in a long text', previous: `${words(9000, 'a')}x`, current: `${words(9000, 'a')}y` },
  { name: 'another text', previous: words(3000, 'a'), current: words(3000, 'b') },
  { name: 'more words than can be compared', previous: words(9000, 'a'), current: words(9000, 'b') },
  {
    name: 'both ends of a long text',
    previous: `x ${words(2000, 'a')} x`,
    current: `y ${words(2000, 'a')} y`,
  },
])('the difference leads from one text to the other, and quickly: $name', ({ previous, current }) => {
  const start = performance.now();
  const difference = getTextDifference(previous, current);
  expect(performance.now() - start).toBeLessThan(2000);
  // Leaving out the added pieces (1) must give the previous text, and leaving out the removed ones
  // (-1) the current text.
  const textOf = (left: number) =>
    difference
      .filter(([kind]) => kind !== left)
      .map(([, text]) => text)
      .join('');
  expect(textOf(1)).toBe(previous);
  expect(textOf(-1)).toBe(current);
  // Half of a surrogate pair would be shown as a replacement character.
  expect(difference.filter(([, text]) => /\p{Surrogate}/u.test(text))).toEqual([]);
});

test('long texts are compared by words', () => {
  // 2000 words split into 3999 parts with their spaces, 4003 with both ends, which is within the
  // 5000 that allow comparing words. By characters, "one" and "ore" would share letters.
  const middle = words(2000, 'a');
  expect(getTextDifference(`one ${middle} two`, `ore ${middle} ten`)).toEqual([
    [-1, 'one'],
    [1, 'ore'],
    [0, ` ${middle} `],
    [-1, 'two'],
    [1, 'ten'],
  ]);
});
