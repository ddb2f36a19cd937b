import { contrastOf, getTextColorOn, luminanceOf, parseColor } from './colors';
import { hslOf, rgbOf } from './hsl';
import type { ColorPalette } from './palettes';

type Page = Readonly<{ colors: ColorPalette; isLightTheme: boolean }>;

const LEAST_CONTRAST = 4.5;
const STEPS = 50;

const found = new Map<string, string>();

/**
 * Adjusts a colour for use as text: darker on a light background, lighter on a dark one, by as little as the
 * contrast requires. The background defaults to the page. Solutions and choices can have any colour.
 */
export function readableColor(
  color: string,
  { isLightTheme, colors }: Page,
  ground = isLightTheme ? colors.container.background : colors.container.item,
): string {
  const key = `${color}|${ground}`;
  const known = found.get(key);
  if (known) return known;

  const behind = parseColor(ground);
  const { hue, saturation, lightness } = hslOf(parseColor(color));
  const end = luminanceOf(behind) > 0.4 ? 0 : 1;
  let text = parseColor(color);
  for (let step = 1; contrastOf(text, behind) < LEAST_CONTRAST && step <= STEPS; step++) {
    text = rgbOf(hue, saturation, lightness + ((end - lightness) * step) / STEPS);
  }
  const { red, green, blue } = text;
  const result = `rgb(${red}, ${green}, ${blue})`;
  found.set(key, result);
  return result;
}

/**
 * A solution's colour for text on the page. Bright colours, such as orange, would turn brown beside icons that keep
 * them: there the text has the theme's own colour.
 */
export function solutionTextColor(color: string, theme: Page): string {
  const { main, texts } = theme.colors;
  const isBright = theme.isLightTheme && getTextColorOn(color) !== main.light;
  return isBright ? texts.inputText : readableColor(color, theme);
}
