/*
 * Checks how typed colours become hex codes and how stored ones are shown; text that is in no
 * known format passes through unchanged.
 */
import { expect, test } from 'vitest';
import { getColorText, toHexText } from './colorFormats';

// Without black, full magenta and yellow leave 255, 0, 0.
test.each([
  ['rgb(58, 134, 255)', '#3A86FF'],
  ['58,134,255', '#3A86FF'],
  ['CMYK(0%, 100%, 100%, 0%)', '#FF0000'],
  ['3a86ff', '3a86ff'],
  ['58, 134', '58, 134'],
  ['Brand', 'Brand'],
])('%j is compared as %j', (typed, read) => {
  expect(toHexText(typed)).toBe(read);
});

test.each([
  ['#3a86ff', 'rgb', 'rgb(58, 134, 255)'],
  ['#3a86ff', undefined, '#3A86FF'],
  ['red', 'rgb', 'red'],
])('%j is shown in %s as %j', (stored, format, text) => {
  expect(getColorText(stored, format)).toBe(text);
});
