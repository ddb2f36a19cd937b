// Amounts are stored as strings, which may have more digits than a JavaScript number can represent.

const SAFE_DIGITS = 15;

function splitDecimal(text: string) {
  const [whole = '', fraction = ''] = text.replace('-', '').split('.');
  return { whole, fraction };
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

/** The number multiplied by 10 to the power of `decimals`, rounded: "-1.256" with two decimals is -126. */
export function toScaledInteger(text: string, decimals: number): bigint {
  const { whole, fraction } = splitDecimal(text);
  const cut = BigInt(whole + fraction.slice(0, decimals).padEnd(decimals, '0'));
  const rounded = Number(fraction[decimals] ?? 0) >= 5 ? cut + 1n : cut;
  return text.startsWith('-') ? -rounded : rounded;
}

/** A comparator: negative, 0 or positive. */
export function compareLongDecimals(text: string, other: string): number {
  const decimals = Math.max(countDecimals(text), countDecimals(other));
  const difference = toScaledInteger(text, decimals) - toScaledInteger(other, decimals);
  return Number(difference);
}
