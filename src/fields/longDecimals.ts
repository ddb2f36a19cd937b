// Amounts travel as texts, which may have more digits than a JavaScript number keeps.

const SAFE_DIGITS = 15;

function splitDecimal(text: string) {
  const [whole = '', fraction = ''] = text.replace('-', '').split('.');
  return { whole, fraction };
}

export function isLongDecimal(text: string): boolean {
  return text.length > SAFE_DIGITS && /^-?(?:\d+\.?\d*|\.\d+)$/.test(text);
}

export function countDecimals(text: string): number {
  return splitDecimal(text).fraction.replace(/0+$/, '').length;
}

/** The number times 10 to the power of `decimals`, rounded: "-1.256" with two decimals is -126. */
export function toScaledInteger(text: string, decimals: number): bigint {
  const { whole, fraction } = splitDecimal(text);
  const cut = BigInt(whole + fraction.slice(0, decimals).padEnd(decimals, '0'));
  const rounded = Number(fraction[decimals] ?? 0) >= 5 ? cut + 1n : cut;
  return text.startsWith('-') ? -rounded : rounded;
}

/** Below 0, 0 or above 0 as `text` is less than, equal to or greater than `other`. */
export function compareLongDecimals(text: string, other: string): number {
  const decimals = Math.max(countDecimals(text), countDecimals(other));
  const difference = toScaledInteger(text, decimals) - toScaledInteger(other, decimals);
  return Number(difference);
}
