import { expect, test } from 'vitest';
import { getTextColorOn, textShouldBeDarker, withAlpha } from './colors';

test.each([
  ['#FFFFFF', 0.06, '#ffffff0f'],
  ['#3A86FF', 1, '#3a86ff'],
  ['#FFF', 0.5, '#ffffff80'],
  ['#C4CEDF99', 0.4, '#c4cedf66'], // a colour's own alpha gives way
  ['rgb(80,80,80)', 0.5, '#50505080'],
  ['rgba(255, 255, 255, 0.4)', 1, '#ffffff'],
  ['hsl(210, 25%, 50%)', 1, '#60809f'],
  ['hsla(-120deg 100% 50% / 0.3)', 0.5, '#0000ff80'],
  ['transparent', 0, '#00000000'],
])('%s at alpha %d', (color, alpha, result) => {
  expect(withAlpha(color, alpha)).toBe(result);
});

test.each([
  ['#E9E9E9', true],
  ['#C7C8C9', false],
  ['#FFB938', false],
  ['#3A86FF', false],
  [undefined, true],
])('text on %s is dark: %s', (color, isDark) => {
  expect(textShouldBeDarker(color)).toBe(isDark);
});

test.each([
  ['#FFFFFF', '#2E3538'],
  ['#FFB938', '#2E3538'], // white on yellow has a contrast of 1.7
  ['#3A86FF', '#FFFFFF'],
  ['#212121', '#FFFFFF'],
  [null, '#2E3538'],
])('text on %s is %s', (ground, color) => {
  expect(getTextColorOn(ground)).toBe(color);
});
