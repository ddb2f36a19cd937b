import type { NumberSettings } from '@/fields/readNumber';
import { readNumber } from '@/fields/readNumber';
import { plainText } from '@/fields/readValue';

/** A percentage below 0 can be typed, but becomes 0. */
const settings: NumberSettings = { decimals: Infinity, allowsNegative: true, units: ['%'] };

const clamp = (number: number) => Math.min(Math.max(number, 0), 100);

/** Converts between a percentage and the text of its input. */
export const transform = {
  /** An empty text without a value: a browser does not notice a 0 that is typed over a 0. */
  input: plainText,

  /** 0 for an empty text, null when the text is not a number. */
  output(text: string): number | null {
    const number = readNumber(text, settings);
    return number === undefined ? null : clamp(Number(number));
  },
};

/** The input's text after a change: as it was typed, or the end of the range that its number is beyond. */
export function getPercentText(typed: string): string {
  const number = Number(readNumber(typed, settings) ?? 0);
  return clamp(number) === number ? typed : String(clamp(number));
}
