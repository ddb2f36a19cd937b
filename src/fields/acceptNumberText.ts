import { cleanTyped } from './cleanTyped';

export interface NumberShape {
  /** The maximum number of decimals. */
  decimalScale?: number | null;
  allowNegative?: boolean;
}

/**
 * Validates the text of a numeric input on each change. Returns undefined when the text cannot become a valid number:
 * the input then keeps what it has. Separators stay as they are typed, because only the whole text tells whether a comma
 * is before thousands or decimals: `readFieldNumber` reads it when it is taken.
 */
export function acceptNumberText(
  text: string,
  { decimalScale, allowNegative = false }: NumberShape,
): string | undefined {
  const typed = cleanTyped(text);
  const fraction = `\\d{0,${Math.max(decimalScale ?? 0, 0)}}`;
  const shapes = [
    // A trailing point is allowed even without decimals, because it is typed before them.
    `\\d{1,16}([.,]${fraction})?`,
    // "1,234.50", of which "1,2" is typed before the rest.
    `[1-9]\\d{0,2}(,\\d{3}){0,5}(,\\d{0,2}|\\.${fraction})?`,
    // Nobody can type "1.500,25" by keys where there are two decimals, but paste it.
    `[1-9]\\d{0,2}(\\.\\d{3}){1,5},${fraction}`,
  ];
  const sign = allowNegative ? '-?' : '';
  return new RegExp(`^${sign}(${shapes.join('|')})?$`).test(typed) ? typed : undefined;
}

/** Adds or removes the minus sign of a number text. */
export function toggleMinus(text: string): string {
  return text.includes('-') ? text.replace('-', '') : `-${text}`;
}
