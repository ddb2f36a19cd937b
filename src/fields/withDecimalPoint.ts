/** A single comma that is not before exactly three digits; "0,250" has no thousands. */
const DECIMAL_COMMA = /^(0,\d+|\d+,(?!\d{3}$)\d+)$/;

/** As in "1.500,25", which only some languages write. */
const THOUSANDS_WITH_POINTS = /\d{1,3}(\.\d{3})+,\d+/g;

/**
 * A typed text with a point before decimals and without thousands separators. In both, members of one language or
 * another type a comma.
 */
export function withDecimalPoint(text: string): string {
  return text
    .replace(THOUSANDS_WITH_POINTS, (number) => number.replaceAll('.', '').replace(',', '.'))
    .replace(/\d+(,\d+)+/g, (number) =>
      DECIMAL_COMMA.test(number) ? number.replace(',', '.') : number.replaceAll(',', ''),
    );
}
