import { plainText } from '@/fields/readValue';

/** Between a percentage and the text of its number box. */
export const transform = {
  input: (value: unknown): string => plainText(value) || '0',

  /** Nothing for a text that is no number. */
  output(text: string): number | null {
    const number = Number(text);
    return Number.isNaN(number) ? null : Math.min(Math.max(number, 0), 100);
  },
};

/** What the box shows after a change: a number that is still being typed stays as it is, such as "12.". */
export function getPercentText(typed: string): string {
  // Some keyboards have a comma only.
  const text = typed.replace(',', '.');
  const value = transform.output(text);
  return value !== null && value === Number(text) && /^\d+\.\d*$/.test(text) ? text : transform.input(value);
}
