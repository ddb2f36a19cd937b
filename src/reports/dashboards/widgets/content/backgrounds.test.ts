/*
 * Checks how a stored background, blur and overlay become a choice of text colour, a blur radius
 * and a colour string.
 */
import { expect, test } from 'vitest';
import { DEEP_WASHED_COLORS, hasWhiteText, WASHED_COLORS } from '../../dashboardColors';
import { getBlurRadius, getIsBackgroundDark, transformColorOverlayToString } from './backgrounds';

// The image row has the same blue as the first row and still expects dark text, because a stored
// colour counts only when the type is "color". An unreadable colour and null give dark text too.
test.each([
  { type: 'color', color: '#3a86ff', isDark: true },
  { type: 'color', color: '#3A86FE', isDark: true },
  { type: 'color', color: 'rgb(20, 30, 40)', isDark: true },
  { type: 'color', color: '#FFE8A0', isDark: false },
  { type: 'color', color: 'no-color', isDark: false },
  { type: 'color', color: null, isDark: false },
  { type: 'image', color: '#3A86FF', isDark: false },
] as const)('text on $type $color is white: $isDark', ({ isDark, ...background }) => {
  expect(getIsBackgroundDark({ fit: 'cover', ...background })).toBe(isDark);
});

// Comparing the filtered list with an empty one makes a failure name the tints that would get
// white text.
test('text on the tints of the palette is dark', () => {
  expect([...WASHED_COLORS, ...DEEP_WASHED_COLORS].filter(hasWhiteText)).toEqual([]);
});

// 7 * 5 / 3 is 11.666…, which is rounded to two decimals.
test('blurs a picture only when the blur is active', () => {
  expect(getBlurRadius({ value: 7, isActive: true })).toBe(11.67);
  expect(getBlurRadius({ value: 7, isActive: false })).toBe(0);
});

// Opacity 50 becomes the hex pair 80, which is 128 of 255; at 100 the pair is left out.
test.each([
  { color: 'hsl(240, 100%, 50%)', format: 'hsl', opacity: 50, overlay: '#0000ff80' },
  { color: '#3A86FF', format: 'hex', opacity: 100, overlay: '#3a86ff' },
  { color: null, format: 'hex', opacity: 100, overlay: 'transparent' },
] as const)('an overlay of $color at $opacity %', ({ color, format, opacity, overlay }) => {
  expect(transformColorOverlayToString({ color: { color, format }, opacity, isActive: true })).toBe(overlay);
});
