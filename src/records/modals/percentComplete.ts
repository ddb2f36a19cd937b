import { cleanTyped } from '@/fields/cleanTyped';
import { plainText } from '@/fields/readValue';
import { withDecimalPoint } from '@/fields/withDecimalPoint';

/** Converts between a percentage and the text of its input. */
export const transform = {
  input: (value: unknown): string => plainText(value) || '0',

  /** Null when the text is not a number. */
  output(text: string): number | null {
    const number = Number(text);
    return Number.isNaN(number) ? null : Math.min(Math.max(number, 0), 100);
  },
};

/** The input's text after a change; keeps unfinished numbers such as "12.", and the last number if the text is none. */
export function getPercentText(typed: string, before: string): string {
  // No percentage has thousands, so that a comma is before decimals.
  const text = withDecimalPoint(cleanTyped(typed), Infinity).replace(',', '.');
  const value = transform.output(text);
  if (value === null) return before;
  return value === Number(text) && /^\d+\.\d*$/.test(text) ? text : transform.input(value);
}
