import { lookUp } from '@/utils/lookUp';
import { rgbOf } from './hsl';
import { lightColorPalette } from './palettes';

export type Rgba = { red: number; green: number; blue: number; alpha: number };

const namedColors: Record<string, string | undefined> = {
  transparent: '#00000000',
  white: '#FFFFFF',
  black: '#000000',
};

/** Parses hex, rgb() and hsl() colours, with or without alpha; anything else, whatever its type, is treated as opaque black. */
export function parseColor(color: unknown): Rgba {
  const trimmed = typeof color === 'string' ? color.trim() : '';
  const text = lookUp(namedColors, trimmed.toLowerCase()) ?? trimmed;
  if (text.startsWith('#')) {
    const digits = text.slice(1);
    const pairs = digits.length <= 4 ? [...digits].map((digit) => digit + digit) : digits.match(/../g);
    const [red = 0, green = 0, blue = 0, alpha = 255] = (pairs ?? []).map((pair) => parseInt(pair, 16));
    return { red, green, blue, alpha: alpha / 255 };
  }
  const [first = 0, second = 0, third = 0, alpha = 1] = (text.match(/-?[\d.]+/g) ?? []).map(Number);
  if (/^hsl/i.test(text)) return { ...rgbOf(((first % 360) + 360) % 360, second / 100, third / 100), alpha };
  return { red: first, green: second, blue: third, alpha };
}

/** The perceived brightness (relative luminance) of a colour, from 0 to 1. */
export function luminanceOf({ red, green, blue }: Rgba): number {
  const [r = 0, g = 0, b = 0] = [red, green, blue].map((value) => {
    const share = value / 255;
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

export function contrastOf(first: Rgba, second: Rgba): number {
  const [one, other] = [luminanceOf(first), luminanceOf(second)];
  return (Math.max(one, other) + 0.05) / (Math.min(one, other) + 0.05);
}

const WHITE: Rgba = { red: 255, green: 255, blue: 255, alpha: 1 };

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

const LEAST_WHITE_CONTRAST = 2.5;
/** Long lists ask for the same few colours again and again. */
const textColors = new Map<string, string>();

/**
 * The text colour for a coloured background: white, or the dark text colour where white has too little
 * contrast.
 */
export function getTextColorOn(ground: string | null | undefined): string {
  const { main, texts } = lightColorPalette;
  const color = ground || main.light;
  const known = textColors.get(color);
  if (known) return known;
  const isBright = textShouldBeDarker(color) || contrastOf(parseColor(color), WHITE) < LEAST_WHITE_CONTRAST;
  const textColor = isBright ? texts.darkBlue : main.light;
  textColors.set(color, textColor);
  return textColor;
}

export function isWhiteColor(color?: string): boolean {
  return color?.toLowerCase() === '#ffffff';
}
