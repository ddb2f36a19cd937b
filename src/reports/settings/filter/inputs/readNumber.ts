/**
 * The number in a typed text, as it is stored: with a decimal point. A comma before exactly three digits separates
 * thousands, unless it follows a single 0; any other one is the decimal point. Returns null for an empty text and undefined for an invalid one.
 */
export function readNumber(text: string): string | null | undefined {
  const number = text
    .trim()
    .replace(/(?<!^-?0),(?=\d{3}(?!\d))/g, '')
    .replace(',', '.');
  if (!number) return null;
  return /^-?(\d+\.?\d*|\.\d+)$/.test(number) ? number : undefined;
}

/** Like `readNumber`, for whole numbers from 0 on. */
export function readCount(text: string): string | null | undefined {
  const number = readNumber(text);
  return number && !/^\d+$/.test(number) ? undefined : number;
}
