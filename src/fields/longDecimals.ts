// Amounts are stored as strings, which may have more digits than a JavaScript number can represent.

const SAFE_DIGITS = 15;

function splitDecimal(text: string) {
  const digits = text.startsWith('-') ? text.slice(1) : text;
  const point = digits.indexOf('.');
  return point < 0
    ? { whole: digits, fraction: '' }
    : { whole: digits.slice(0, point), fraction: digits.slice(point + 1) };
}

/** Whether a number is written without an exponent. */
export function isPlainDecimal(text: string): boolean {
  return /^-?(?:\d+(?:\.\d*)?|\.\d+)$/.test(text);
}

export function isLongDecimal(text: string): boolean {
  return text.length > SAFE_DIGITS && isPlainDecimal(text);
}

export function countDecimals(text: string): number {
  const { fraction } = splitDecimal(text);
  let count = fraction.length;
  while (fraction[count - 1] === '0') count--;
  return count;
}

/**
 * The digits before and after the decimal point. Rounds by itself: engines differ in ties, and iPhones write 2.5 without
 * decimals as 2.
 */
export function roundDecimal(text: string, decimals: number) {
  const { whole, fraction } = splitDecimal(text);
  const kept = fraction.slice(0, decimals).padEnd(decimals, '0');
  const isUp = (fraction[decimals] ?? '0') >= '5';
  if (!isUp) return { whole: whole.replace(/^0+(?=.)/, '') || '0', fraction: kept };
  const digits = String(BigInt(whole + kept) + 1n).padStart(decimals + 1, '0');
  const point = digits.length - decimals;
  return { whole: digits.slice(0, point), fraction: digits.slice(point) };
}

/** A comparator: negative, 0 or positive. */
export function compareLongDecimals(text: string, other: string): number {
  const decimals = Math.max(countDecimals(text), countDecimals(other));
  const scale = (number: string) => {
    const { whole, fraction } = roundDecimal(number, decimals);
    return BigInt(whole + fraction) * (number.startsWith('-') ? -1n : 1n);
  };
  return Number(scale(text) - scale(other));
}
