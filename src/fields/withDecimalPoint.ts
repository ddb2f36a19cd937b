/**
 * A typed text with a point before decimals and without thousands separators. In both, members of one language or
 * another type a comma: before exactly three digits it separates thousands, unless it follows a single 0.
 */
export function withDecimalPoint(text: string): string {
  return text
    .replace(/\b0,(?=\d)/g, '0.')
    .replace(/,(?=\d{3}(?!\d))/g, '')
    .replace(/(\d),(?=\d)/g, '$1.');
}
