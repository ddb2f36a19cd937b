import { allCountries } from '@/model/fields/allCountries';
import { defaultCountryCode } from '@/model/fields/phones';
import { asList, plainText, textMember } from './readValue';

/** Removes spaces and punctuation, so that only the digits are compared. */
export function digitsOf(text: string): string {
  return text.replaceAll(/\D/g, '');
}

function somePhone(
  wanted: unknown,
  phones: unknown,
  test: (digits: string, wantedDigits: string) => boolean,
): boolean {
  const wantedDigits = digitsOf(plainText(wanted));
  if (!wantedDigits) return false;
  return asList(phones).some((phone) => test(digitsOf(textMember(phone, 'phone_number')), wantedDigits));
}

export function isSomePhoneNumbersAreEqual(wanted: unknown, phones: unknown): boolean {
  return somePhone(wanted, phones, (digits, wantedDigits) => digits === wantedDigits);
}

export function isSomePhoneNumberContains(wanted: unknown, phones: unknown): boolean {
  return somePhone(wanted, phones, (digits, wantedDigits) => digits.includes(wantedDigits));
}

/** All of North America has the code 1; what follows it in the list is a part of each number. */
const callingCodes = new Map(
  allCountries.map(({ value, phone }) => [value, phone.startsWith('1') ? '1' : phone]),
);

/** A number as it is stored, as cells show it, and without any blanks. */
export function getPhoneSpellings(phone: unknown): string[] {
  const number = textMember(phone, 'phone_number');
  const groups = number.match(/\d+/g) ?? [];
  const country = textMember(phone, 'phone_country') || defaultCountryCode;
  const code = callingCodes.get(country.toUpperCase());
  return code ? [number, `+${code} ${groups.join(' ')}`, `+${code}${groups.join('')}`] : [number];
}

/** As in "+1 503 555 0110 x12". */
const EXTENSION = / ?x(\d+)$/i;

export function withoutExtension(number: string): string {
  return number.replace(EXTENSION, '');
}

/** Phones read an "x" as a digit. At a comma they wait, and then dial the extension. */
export function withDialledExtension(number: string): string {
  return number.replace(EXTENSION, ',$1');
}
