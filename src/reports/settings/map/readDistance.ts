import { readAnyNumber } from '@/fields/readFieldNumber';

/** Whether a typed text has only what distances are written with. */
export function isDistanceText(text: string): boolean {
  return /^[\d.,\s]*$/.test(text);
}

/** The number to store: 0 for an empty text, undefined for a text that is no number yet. */
export function readDistance(text: string): number | undefined {
  const number = readAnyNumber(text);
  return number === undefined ? undefined : Number(number);
}
