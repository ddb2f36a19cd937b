import { contrastOf, luminanceOf, parseColor, type Rgba } from './colors';
import type { ColorPalette } from './palettes';

type Page = Readonly<{ colors: ColorPalette; isLightTheme: boolean }>;

const LEAST_CONTRAST = 4.5;
const STEPS = 50;

/** HSL, because changing the lightness keeps hue and saturation: a vivid blue stays vivid. */
function hslOf({ red, green, blue }: Rgba) {
  const [r, g, b] = [red / 255, green / 255, blue / 255];
  const [most, least] = [Math.max(r, g, b), Math.min(r, g, b)];
  const range = most - least;
  const lightness = (most + least) / 2;
  if (range === 0) return { hue: 0, saturation: 0, lightness };
  const sector = most === r ? (g - b) / range : most === g ? (b - r) / range + 2 : (r - g) / range + 4;
  return {
    hue: (sector * 60 + 360) % 360,
    saturation: range / (1 - Math.abs(2 * lightness - 1)),
    lightness,
  };
}

function rgbOf(hue: number, saturation: number, lightness: number): Rgba {
  const reach = saturation * Math.min(lightness, 1 - lightness);
  const part = (offset: number) => {
    const place = (offset + hue / 30) % 12;
    return Math.round(255 * (lightness - reach * Math.max(-1, Math.min(place - 3, 9 - place, 1))));
  };
  return { red: part(0), green: part(8), blue: part(4), alpha: 1 };
}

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
