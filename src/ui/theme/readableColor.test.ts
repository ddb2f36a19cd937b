import { expect, test } from 'vitest';
import { contrastOf, parseColor } from './colors';
import { readableColor } from './readableColor';
import { themeOfScheme } from './Theme';

const lightTheme = themeOfScheme('light');

test.each(['#3A86FF', '#FFB938', '#883CD0', '#000000', '#FFFFFF', '#6A849B'])(
  '%s can be read by day and by night',
  (color) => {
    for (const theme of [lightTheme, themeOfScheme('dark')]) {
      const ground = theme.isLightTheme ? '#F1F5F7' : '#38393B';
      const text = parseColor(readableColor(color, theme));
      expect(contrastOf(text, parseColor(ground))).toBeGreaterThanOrEqual(4.5);
    }
  },
);

test('a readable colour is returned unchanged', () => {
  expect(readableColor('#0C41F3', lightTheme)).toBe('rgb(12, 65, 243)');
});
