import { lightColorPalette } from './palettes';

export type Rgba = { red: number; green: number; blue: number; alpha: number };

const namedColors: Record<string, string | undefined> = {
  transparent: '#00000000',
  white: '#FFFFFF',
  black: '#000000',
};

/** Parses hex, rgb() and rgba() colours; anything else is treated as opaque black. */
export function parseColor(color: string): Rgba {
  const text = namedColors[color.trim().toLowerCase()] ?? color.trim();
  if (text.startsWith('#')) {
    const digits = text.slice(1);
    const pairs = digits.length <= 4 ? [...digits].map((digit) => digit + digit) : digits.match(/../g);
    const [red = 0, green = 0, blue = 0, alpha = 255] = (pairs ?? []).map((pair) => parseInt(pair, 16));
    return { red, green, blue, alpha: alpha / 255 };
  }
  const [red = 0, green = 0, blue = 0, alpha = 1] = (text.match(/[\d.]+/g) ?? []).map(Number);
  return { red, green, blue, alpha };
}

const hexPair = (value: number) => Math.round(value).toString(16).padStart(2, '0');

/** The colour with that alpha, as a hex string. */
export function withAlpha(color: string, alpha: number): string {
  const { red, green, blue } = parseColor(color);
  const opaque = `#${hexPair(red)}${hexPair(green)}${hexPair(blue)}`;
  return alpha >= 1 ? opaque : opaque + hexPair(alpha * 255);
}

/** Whether text on this background must be dark to be readable. */
export function textShouldBeDarker(color: string = lightColorPalette.main.light): boolean {
  const { red, green, blue } = parseColor(color || lightColorPalette.main.light);
  return (299 * red + 587 * green + 114 * blue) / 1000 / 255 >= 0.8;
}

export function isWhiteColor(color?: string): boolean {
  return color?.toLowerCase() === '#ffffff';
}
