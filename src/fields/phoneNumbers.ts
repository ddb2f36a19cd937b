import { allCountries } from '@/model/fields/allCountries';
import { defaultCountryCode } from '@/model/fields/phones';
import { lookUp } from '@/utils/lookUp';
import { asList, phoneNumberOf, plainText, textMember } from './readValue';

/** Removes spaces and punctuation, so that only the digits are compared. */
export function digitsOf(text: string): string {
  return text.replaceAll(/\D/g, '');
}

/** All of North America has the code 1; what follows it in the list is a part of each number. */
const callingCodes = new Map(
  allCountries.map(({ value, phone }) => [value, phone.startsWith('1') ? '1' : phone]),
);

/** The trunk prefixes, which one dials before a number within its country, where that is not a 0. They are not stored. */
const trunkPrefixes = { BY: '8 0', HU: '06 ', KZ: '8 ', RU: '8 ', TM: '8 ' };

function getPrefixes(phone: unknown) {
  const country = (textMember(phone, 'phone_country') || defaultCountryCode).toUpperCase();
  return { code: callingCodes.get(country), trunk: lookUp(trunkPrefixes, country) ?? '0' };
}

/** A number as it is stored, and without the calling code or the 0 that others store with it. */
function getNumbers(phone: unknown): string[] {
  const number = phoneNumberOf(phone);
  const { code } = getPrefixes(phone);
  const prefix = ['0', `+${code}`].find((text) => number.startsWith(text));
  return prefix ? [number, number.slice(prefix.length).trim()] : [number];
}

/** The digits of a number as it is stored, and as it is dialled within its country and from abroad. */
function getDialled(phone: unknown): string[] {
  const { code = '', trunk } = getPrefixes(phone);
  const numbers = getNumbers(phone).map(digitsOf).filter(Boolean);
  return numbers.flatMap((digits) => [digits, digitsOf(trunk) + digits, code + digits]);
}

function somePhone(wanted: unknown, phones: unknown, test: (digits: string, wanted: string) => boolean) {
  const wantedDigits = digitsOf(withoutExtension(plainText(wanted)));
  if (!wantedDigits) return false;
  return asList(phones).some((phone) => getDialled(phone).some((digits) => test(digits, wantedDigits)));
}

export function isSomePhoneNumbersAreEqual(wanted: unknown, phones: unknown): boolean {
  return somePhone(wanted, phones, (digits, wantedDigits) => digits === wantedDigits);
}

export function isSomePhoneNumberContains(wanted: unknown, phones: unknown): boolean {
  return somePhone(wanted, phones, (digits, wantedDigits) => digits.includes(wantedDigits));
}

/**
 * A number as it is stored, as cells show it, and as members write it: with blanks, dashes or nothing between its digits, and
 * for calls within many countries with a trunk prefix.
 */
export function getPhoneSpellings(phone: unknown): string[] {
  const numbers = getNumbers(phone);
  const { code, trunk } = getPrefixes(phone);
  if (!code) return numbers;
  const full = numbers.flatMap((number) => {
    const groups = number.match(/\d+/g) ?? [];
    return [`+${code} `, trunk].map((prefix) => prefix + groups.join(' '));
  });
  return [...numbers, ...[' ', '-', ''].flatMap((sign) => full.map((text) => text.replaceAll(' ', sign)))];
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
