import { includeEquivalent } from '@/utils/includeEquivalent';
import { textMember } from './readValue';

export const ColorPickerDisplayFormat = { hex: 'hex', rgb: 'rgb', cmyk: 'cmyk' } as const;
export type ColorPickerDisplayFormat =
  (typeof ColorPickerDisplayFormat)[keyof typeof ColorPickerDisplayFormat];

type Rgb = readonly [red: number, green: number, blue: number];

/** Hue in degrees, saturation and brightness from 0 to 1. */
interface Hsv {
  h: number;
  s: number;
  v: number;
}

/** The sample colour in previews of the display formats. */
export const defaultColor = '#3A86FF';

const byte = '(?:25[0-5]|2[0-4]\\d|1?\\d?\\d)';
const percent = '(?:100|\\d?\\d)%?';

function listPattern(name: string, part: string, count: number): RegExp {
  const parts = Array.from({ length: count }, () => part).join('\\s*,\\s*');
  return new RegExp(`^\\s*(?:${name}\\(\\s*${parts}\\s*\\)|${parts})\\s*$`, 'i');
}

/** Valid input for each format. */
export const regex: Record<ColorPickerDisplayFormat, RegExp> = {
  hex: /^\s*#?[\da-f]{6}\s*$/i,
  rgb: listPattern('rgb', byte, 3),
  cmyk: listPattern('cmyk', percent, 4),
};

function numbersOf(text: string): number[] {
  return (text.match(/\d+/g) ?? []).map(Number);
}

export function replaceHashTag(hexText: string): string {
  return hexText.replace('#', '');
}

/** Black for invalid input. */
function hexToRgb(hexText: string): Rgb {
  const code = regex.hex.test(hexText) ? Number.parseInt(replaceHashTag(hexText).trim(), 16) : 0;
  return [code >> 16, (code >> 8) & 255, code & 255];
}

function rgbToHex(rgb: Rgb): string {
  return `#${rgb.map((part) => Math.round(part).toString(16).padStart(2, '0')).join('')}`.toUpperCase();
}

function cmykToRgb([cyan = 0, magenta = 0, yellow = 0, black = 100]: readonly number[]): Rgb {
  const convert = (ink: number) => 255 * (1 - ink / 100) * (1 - black / 100);
  return [convert(cyan), convert(magenta), convert(yellow)];
}

function rgbToCmyk(rgb: Rgb): number[] {
  const light = Math.max(...rgb) / 255;
  const inks = rgb.map((part) => (light === 0 ? 0 : 1 - part / 255 / light));
  return [...inks, 1 - light].map((part) => Math.round(100 * part));
}

function rgbToHsv(rgb: Rgb): Hsv {
  const [red, green, blue] = rgb;
  const v = Math.max(...rgb);
  const range = v - Math.min(...rgb);
  if (range === 0) return { h: 0, s: 0, v: v / 255 };
  let h = 4 + (red - green) / range;
  if (v === red) h = (green - blue) / range;
  else if (v === green) h = 2 + (blue - red) / range;
  return { h: (60 * h + 360) % 360, s: range / v, v: v / 255 };
}

function hsvToRgb({ h, s, v }: Hsv): Rgb {
  const convert = (offset: number) => {
    const sector = (offset + h / 60) % 6;
    return 255 * v * (1 - s * Math.max(0, Math.min(sector, 4 - sector, 1)));
  };
  return [convert(5), convert(3), convert(1)];
}

/** The hex code of the colour picker's value, whose parts are fractions from 0 to 1. */
export function hex({ hue = 0, saturation = 0, lightness = 0 }): string {
  return rgbToHex(hsvToRgb({ h: hue, s: saturation, v: lightness }));
}

/** Parses the text in each of the formats. */
export function asHSV(text: string): Record<ColorPickerDisplayFormat, Hsv> {
  const [red = 0, green = 0, blue = 0] = numbersOf(text);
  return {
    hex: rgbToHsv(hexToRgb(text)),
    rgb: rgbToHsv([red, green, blue]),
    cmyk: rgbToHsv(cmykToRgb(numbersOf(text))),
  };
}

/** A stored colour formatted in each format; with `isNumbersOnly` without "rgb()" or "cmyk()" around the numbers. */
export function displayValue(
  hexText: string,
  isNumbersOnly = false,
): Record<ColorPickerDisplayFormat, string> {
  const rgb = hexToRgb(hexText);
  const rgbText = rgb.join(', ');
  const cmyk = rgbToCmyk(rgb);
  return {
    hex: rgbToHex(rgb),
    rgb: isNumbersOnly ? rgbText : `rgb(${rgbText})`,
    cmyk: isNumbersOnly ? cmyk.join(', ') : `cmyk(${cmyk.map((ink) => `${ink}%`).join(', ')})`,
  };
}

/** A stored colour as its field shows it. Other clients also store "#F00" or "red", which stay as they are. */
export function getColorText(stored: string, format: unknown): string {
  if (!regex.hex.test(stored)) return stored;
  const texts = displayValue(stored);
  return texts[format as ColorPickerDisplayFormat] ?? texts.hex;
}

/** The hex code of a colour that is typed as "rgb(…)" or "cmyk(…)"; any other text stays as it is. */
export function toHexText(typed: string): string {
  const format = (['rgb', 'cmyk'] as const).find((name) => regex[name].test(typed));
  if (!format) return typed;
  const { h, s, v } = asHSV(typed)[format];
  return hex({ hue: h, saturation: s, lightness: v });
}

function normalize(colors: string): string {
  return colors.replaceAll(/[#\s]/g, '').toLowerCase();
}

/** Whether two hex codes are equal, ignoring "#", spaces and case. */
export function isColorsEqual(colors: string, wanted: unknown): boolean {
  return typeof wanted === 'string' && normalize(colors) === normalize(wanted);
}

/** Whether the colour's hex code or name contains the text. */
export function isColorContains(color: unknown, wanted: unknown): boolean {
  if (typeof wanted !== 'string') return false;
  return (
    normalize(textMember(color, 'value')).includes(normalize(wanted)) ||
    includeEquivalent(textMember(color, 'name'), wanted)
  );
}
