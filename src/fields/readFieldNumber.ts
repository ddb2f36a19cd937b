import { acceptNumberText, type NumberShape } from './acceptNumberText';
import { cleanTyped } from './cleanTyped';
import { withDecimalPoint } from './withDecimalPoint';

/**
 * The number in a typed text, as it is stored: with a decimal point. Returns null for an empty text and undefined for an
 * invalid one.
 *
 * @param decimals how many the field's numbers have
 */
export function readAnyNumber(text: string, decimals?: number | null): string | null | undefined {
  const number = withDecimalPoint(cleanTyped(text), decimals).replace(',', '.');
  if (!number) return null;
  return /^-?(\d+(\.\d*)?|\.\d+)$/.test(number) ? number.replace(/\.$/, '') : undefined;
}

/** Like `readAnyNumber`, for whole numbers from 0 on. */
export function readCount(text: string): string | null | undefined {
  const number = readAnyNumber(text);
  return number && !/^\d+$/.test(number) ? undefined : number;
}

/** Like `readAnyNumber`, for the value of a field. A lone minus sign or separator, left over from typing, is no value. */
export function readFieldNumber(text: string, shape: NumberShape): string | null | undefined {
  const number = readAnyNumber(cleanTyped(text).replace(/[-.,]+$/, ''), shape.decimalScale);
  return number == null || acceptNumberText(number, shape) !== undefined ? number : undefined;
}
