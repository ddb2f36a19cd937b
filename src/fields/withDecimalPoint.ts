/** A single comma that is not before exactly three digits; "0,250" has no thousands. */
const DECIMAL_COMMA = /^(0,\d+|\d+,(?!\d{3}$)\d+)$/;

/** As in "1.500,25", which only some languages write. */
const THOUSANDS_WITH_POINTS = /\d{1,3}(\.\d{3})+,\d+/g;

/** From so many decimals on, "1,234" is more often 1.234 than a number of thousands. */
const LONG_FRACTION = 3;

/**
 * A typed text with a point before decimals and without thousands separators. In both, members of one language or
 * another type a comma.
 *
 * @param decimals how many the number may have, if that is known
 */
export function withDecimalPoint(text: string, decimals?: number | null): string {
  const isLong = (decimals ?? 0) >= LONG_FRACTION;
  return text
    .replace(THOUSANDS_WITH_POINTS, (number) => number.replaceAll('.', '').replace(',', '.'))
    .replace(/\d+(?:,\d+)+(?=(\.?))/g, (number, point) =>
      DECIMAL_COMMA.test(number) || (isLong && !point && /^\d+,\d+$/.test(number))
        ? number.replace(',', '.')
        : number.replaceAll(',', ''),
    );
}
