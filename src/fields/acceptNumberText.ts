interface NumberShape {
  /** The maximum number of decimals. */
  decimalScale?: number | null;
  allowNegative?: boolean;
}

/**
 * Validates the text of a numeric input on each change, and turns a decimal comma into a point. Returns
 * undefined when the text cannot become a valid number.
 */
export function acceptNumberText(
  text: string,
  { decimalScale, allowNegative = false }: NumberShape,
): string | undefined {
  const changed = text.replace(',', '.');
  const scale = decimalScale && decimalScale > 0 ? decimalScale : 0;
  // A trailing point is allowed even without decimals, because it is typed before them.
  const number = `\\d{1,16}(\\.\\d{0,${scale}})?`;
  const shape = new RegExp(allowNegative ? `^-?(${number})?$` : `^(${number})?$`);
  return shape.test(changed) ? changed : undefined;
}

/** Adds or removes the minus sign of a number text. */
export function toggleMinus(text: string): string {
  return text.includes('-') ? text.replace('-', '') : `-${text}`;
}
