import { type CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js/min';

/** A phone number as profiles and phone fields keep it. */
export interface PhoneEntry {
  id?: string;
  /** A two-letter region code. */
  phone_country: string;
  /** As it was typed, without the country's calling code. */
  phone_number: string;
  phone_extension: string;
  phone_type: PhoneTypes;
  sys_root: string;
}

/** The key is also the end of the type's text key. */
export const PhoneTypes = { office: 1, mobile: 2, home: 4, fax: 5, other: 8 } as const;
export type PhoneTypes = (typeof PhoneTypes)[keyof typeof PhoneTypes];

export const PhoneDisplayFormat = {
  number_flag_type: 'number_flag_type',
  number_with_flag: 'number_with_flag',
  number_only: 'number_only',
} as const;
export type PhoneDisplayFormat = (typeof PhoneDisplayFormat)[keyof typeof PhoneDisplayFormat];

export const defaultCountryCode = 'US';

/** The text key of a phone type, nothing for an unknown one. */
export function getPhoneTypeKey(type: unknown): string | undefined {
  const name = Object.entries(PhoneTypes).find(([, value]) => value === Number(type))?.[0];
  return name && `field-types.phone.settings.${name}`;
}

/** A phone number as people read it: international where it can be one, else as it was typed. */
export function getTransformPhone(phone: Partial<PhoneEntry>): string {
  const { phone_number: typed = '', phone_country: country, phone_extension: extension } = phone;
  const region = (country || defaultCountryCode).toUpperCase() as CountryCode;
  const number = parsePhoneNumberFromString(typed, region);
  const text = number?.isPossible() ? number.formatInternational() : typed;
  return extension ? `${text} x${extension}` : text;
}
