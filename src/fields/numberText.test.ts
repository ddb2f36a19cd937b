/*
 * Replays successive contents of a number input under German rules, where a point groups
 * thousands, and checks the number read at the end. It also covers toggling the minus sign.
 */
import { afterEach, expect, test } from 'vitest';
import { provideRegion } from '@/i18n/decimalSign';
import { changeNumberText, openNumberText, readNumberText, toggleMinus } from './numberText';

// The region outlives a single test, so it is set back for the ones that follow.
afterEach(() => provideRegion(() => 'en-US'));

test.each([
  // What the input holds after each change, and what is read at the end.
  { stored: '12.375', texts: ['12.37', '12.376'], read: '12.376' },
  { stored: '12.375', texts: ['1.375', '13.375', '13.37', '13.376'], read: '13.376' },
  { stored: '12.5', texts: ['12.50', '12.505'], read: undefined },
  { stored: '12.375', texts: ['', '1', '1.', '1.2', '1.25', '1.250'], read: '1250' },
  // Typed or pasted over what was selected.
  { stored: '12.375', texts: ['1', '1.', '1.250'], read: '1250' },
  { stored: '12.375', texts: ['1.250'], read: '1250' },
  { stored: '1250', texts: ['1.250'], read: '1250' },
])('in Germany, a stored $stored that becomes $texts is $read', ({ stored, texts, read }) => {
  provideRegion(() => 'de-DE');
  // The accumulator carries `storedDecimals` from change to change. From 12.375, "12.37" keeps the
  // 3, so "12.376" reads as a decimal; an empty text drops it, and "1.250" becomes 1250.
  const typed = texts.reduce(changeNumberText, openNumberText(stored));
  expect(readNumberText(typed, { decimals: 2 })).toBe(read);
});

test('adds and removes the minus sign', () => {
  expect(['', '-', '12', '−12'].map(toggleMinus)).toEqual(['-', '', '-12', '12']);
});
