type DecimalSign = '.' | ',';

/** Phones take long to create a formatter, and inputs ask at each key. */
const signs = new Map<string, DecimalSign>();

function findSign(locale: string): DecimalSign {
  try {
    return new Intl.NumberFormat(locale).format(0.5).includes(',') ? ',' : '.';
  } catch {
    // The platform may offer regions that the device does not know.
    return '.';
  }
}

/** What the region of a locale such as "de-DE" writes before decimals. */
export function getDecimalSign(locale: string): DecimalSign {
  const sign = signs.get(locale) ?? findSign(locale);
  signs.set(locale, sign);
  return sign;
}
