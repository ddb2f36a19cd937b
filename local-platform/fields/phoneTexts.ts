import {
  type CountryCode,
  getCountryCallingCode,
  isSupportedCountry,
  parsePhoneNumberFromString,
} from 'libphonenumber-js/max';

interface Phone {
  phone_country?: string;
  phone_number?: string;
  phone_extension?: string;
}

function parse(text: string, country: string) {
  const number = parsePhoneNumberFromString(text, (country.toUpperCase() || undefined) as CountryCode);
  return number?.isPossible() ? number : undefined;
}

/** The number with its calling code and extension, like "+1 503 555 0212 x12". */
export function phoneText({ phone_country = '', phone_number = '', phone_extension = '' }: Phone): string {
  const text = parse(phone_number, phone_country)?.formatInternational() ?? phone_number;
  return phone_extension ? `${text} x${phone_extension}` : text;
}

/** What one dials before a number within its country, where that is not a 0. */
const trunkPrefixes = new Map([
  ['BY', '80'],
  ['HU', '06'],
  ['KZ', '8'],
  ['RU', '8'],
  ['TM', '8'],
]);

/** The digits of a number as it is stored, and as it is dialled within its country and from abroad. */
export function dialledDigits({ phone_country, phone_number = '' }: Phone): string[] {
  const country = (phone_country || 'US').toUpperCase();
  const code = isSupportedCountry(country) ? getCountryCallingCode(country) : '';
  // Some clients store the number with its calling code, or with the 0.
  const numbers = [phone_number.replaceAll(/\D/g, ''), parse(phone_number, country)?.nationalNumber];
  return numbers.flatMap((digits) =>
    digits ? [digits, (trunkPrefixes.get(country) ?? '0') + digits, code + digits] : [],
  );
}

export function isPhoneNumber(text: string, country: string): boolean {
  return parse(text, country) !== undefined;
}

/** Reads a number of the given country, unless it has a calling code. Any other text is kept as it is. */
export function readPhone(text: string, country: string) {
  const number = parse(text, country);
  const extension = number?.ext ?? '';
  number?.setExt('');
  // Numbers are stored without their calling code.
  const national = number?.formatInternational().replace(/^\S+ /, '');
  return {
    phone_country: number?.country ?? country,
    phone_number: national ?? text,
    phone_extension: extension,
    phone_type: 1,
  };
}
