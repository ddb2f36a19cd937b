import { plainText } from '@/fields/readValue';

/** Converts between a percentage and the text of its input. */
export const transform = {
  input: (value: unknown): string => plainText(value) || '0',

  /** Null when the text is not a number. */
  output(text: string): number | null {
    const number = Number(text);
    return Number.isNaN(number) ? null : Math.min(Math.max(number, 0), 100);
  },
};

/** The input's text after a change; keeps unfinished numbers such as "12.". */
export function getPercentText(typed: string): string {
  // Some keyboards have only a comma.
  const text = typed.replace(',', '.');
  const value = transform.output(text);
  return value !== null && value === Number(text) && /^\d+\.\d*$/.test(text) ? text : transform.input(value);
}
