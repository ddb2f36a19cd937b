import {
  type CountryCode,
  getCountries,
  getCountryCallingCode,
  getExampleNumber,
  parsePhoneNumberFromString,
} from 'libphonenumber-js/max';
import examples from 'libphonenumber-js/mobile/examples';
import { defaultCountryCode, type PhoneEntry } from '@/model/fields/phones';
import { toPlainCharacters } from '@/utils/typedTexts';
import { addExtension } from './addExtension';

export type PhoneNumber = Pick<PhoneEntry, 'phone_country' | 'phone_number' | 'phone_extension'>;

function parse(text: string, country?: string) {
  return parsePhoneNumberFromString(text, (country?.toUpperCase() || undefined) as CountryCode | undefined);
}

/** Many write 00 for the plus, also where another prefix leads abroad. */
function parseAbroad(text: string, country: string) {
  const number = parse(text, country);
  return text.startsWith('00') && !number?.isValid() ? parse(`+${text.slice(2)}`) : number;
}

function withoutCallingCode(international: string): string {
  return international.slice(international.indexOf(' ') + 1);
}

function getExample(country: string) {
  return getExampleNumber(country.toUpperCase() as CountryCode, examples)?.formatInternational();
}

export function isValidPhone({ phone_number, phone_country }: PhoneNumber): boolean {
  return parseAbroad(toPlainCharacters(phone_number), phone_country)?.isValid() ?? false;
}

/** An example number of the country, as a placeholder. */
export function getPhonePlaceholderNumber(country: string = defaultCountryCode): string {
  const example = getExample(country);
  return example ? withoutCallingCode(example) : '(555) 555-5555';
}

/** The number in its country's national format. */
export function getFormattedPhoneNumber(text: string, country: string): string {
  const number = parse(text, country);
  return number ? withoutCallingCode(number.formatInternational()) : text;
}

export type ReadPhone = Pick<PhoneEntry, 'phone_country' | 'phone_number'> & { phone_extension?: string };

/**
 * The number in a typed or pasted text, like "Mobile +47 22 12 34 56" or "030 901820 x12". Undefined if there is none or
 * more than one, or while its country is not clear yet.
 */
export function readPhoneNumber(typed: string, country: string): ReadPhone | undefined {
  const text = toPlainCharacters(typed);
  const number = parseAbroad(text, country);
  // The library stops reading at the first word: it would make "1800" of "1-800-FLOWERS".
  if (!number || (/\p{L}/u.test(text) && !number.isPossible())) return undefined;
  const home = getCountries().find((known) => known === country.toUpperCase());
  const isFromHome = home !== undefined && getCountryCallingCode(home) === number.countryCallingCode;
  // Several countries share a calling code: without it, the number stays in the country that was chosen for it.
  const isLocal = isFromHome && (!text.includes('+') || (!number.country && number.isPossible()));
  const phoneCountry = isLocal ? country : number.country;
  if (!phoneCountry) return undefined;
  const { ext: extension } = number;
  number.setExt('');
  return {
    phone_country: phoneCountry,
    phone_number: withoutCallingCode(number.formatInternational()),
    ...(extension && { phone_extension: extension }),
  };
}

/** The full number, with calling code and extension. */
export function getTransformPhone({ phone_number, phone_country, phone_extension }: PhoneNumber): string {
  const country = phone_country || parse(phone_number)?.country || defaultCountryCode;
  const number = parse(phone_number, country);
  return addExtension(number?.isPossible() ? number.formatInternational() : phone_number, phone_extension);
}

/** An example with calling code, for the settings of phone fields. */
export function getSampleNumber(country: string): string {
  const example = getExample(country);
  if (!example) throw new Error(`There is no example of a phone number in ${country}`);
  return example;
}
