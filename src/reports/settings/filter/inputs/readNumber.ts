import { withDecimalPoint } from '@/fields/withDecimalPoint';

/**
 * The number in a typed text, as it is stored: with a decimal point. Returns null for an empty text and undefined for an
 * invalid one.
 */
export function readNumber(text: string): string | null | undefined {
  const number = withDecimalPoint(text.trim()).replace(',', '.');
  if (!number) return null;
  return /^-?(\d+\.?\d*|\.\d+)$/.test(number) ? number : undefined;
}

/** Like `readNumber`, for whole numbers from 0 on. */
export function readCount(text: string): string | null | undefined {
  const number = readNumber(text);
  return number && !/^\d+$/.test(number) ? undefined : number;
}
