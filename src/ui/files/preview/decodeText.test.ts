/*
 * Runs decodeText on bytes written as hex, each row with a member's language, and expects the
 * exact text, so that the choice of an encoding is tested together with the decoding.
 */
import { expect, test } from 'vitest';
import { decodeText } from './decodeText';

test.each([
  ['Müller;5 €', 'de', '4dc3bc6c6c65723b3520e282ac'],
  ['Müller;5 €', 'de', '4dfc6c6c65723b352080'],
  ['Müller', 'de', 'fffe4d00fc006c006c0065007200'],
  ['Мир', 'ru', 'cce8f0'],
  ['Łódź', 'pl', 'a3f3649f'],
  ['売上', 'ja', '94848fe3'],
])('reads "%s" for a member who speaks %s from the bytes %s', (text, language, bytes) => {
  expect(decodeText(Buffer.from(bytes, 'hex'), language)).toBe(text);
});
