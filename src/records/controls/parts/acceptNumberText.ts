interface NumberShape {
  /** How many decimals may be typed. */
  decimalScale?: number | null;
  allowNegative?: boolean;
}

/**
 * What a numeric input holds after a change: the text with a point for a comma, or nothing when it can never
 * become a number of the allowed shape.
 */
export function acceptNumberText(
  text: string,
  { decimalScale, allowNegative = false }: NumberShape,
): string | undefined {
  const changed = text.replace(',', '.');
  const scale = decimalScale && decimalScale > 0 ? decimalScale : 0;
  // A point may end the text even without decimals: it stands there while a number is being typed.
  const number = `\\d{1,16}(\\.\\d{0,${scale}})?`;
  const shape = new RegExp(allowNegative ? `^-?(${number})?$` : `^(${number})?$`);
  return shape.test(changed) ? changed : undefined;
}

/** Puts a minus before a number text, or takes it away. */
export function toggleMinus(text: string): string {
  return text.includes('-') ? text.replace('-', '') : `-${text}`;
}
