/*
 * Checks which words before the cursor are a mention, and that e-mail addresses give none.
 */
import { expect, test } from 'vitest';
import { findMention } from './findMention.ts';

test.each([
  ['@', ''],
  ['Ask @Ada Lo', 'Ada Lo'],
  ['(@Ada', 'Ada'],
  ['请@山', '山'],
  ['ada@', undefined],
  ['jörg.7@example', undefined],
])('the mention in "%s" is for "%s"', (text, expected) => {
  expect(findMention(text)).toBe(expected);
});
