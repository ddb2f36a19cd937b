export type DecimalSign = '.' | ',';

let readRegion = () => 'en-US';

/** The member's region, such as "de-DE". */
export const getRegion = () => readRegion();

/** The stores pass in the region of the member's profile. */
export function provideRegion(read: () => string) {
  readRegion = read;
}

/** Phones take long to create a formatter, and inputs ask at each key. */
const signs = new Map<string, DecimalSign>();

function findSign(region: string): DecimalSign {
  try {
    return new Intl.NumberFormat(region).format(0.5).includes(',') ? ',' : '.';
  } catch {
    // The platform may offer regions that the device does not know.
    return '.';
  }
}

/** What a region such as "de-DE" writes before decimals; by default that of the member. */
export function getDecimalSign(region = getRegion()): DecimalSign {
  const sign = signs.get(region) ?? findSign(region);
  signs.set(region, sign);
  return sign;
}
