/** The values are those of the API. */
export const PhoneTypes = { office: 1, mobile: 2, home: 4, fax: 5, other: 8 } as const;
export type PhoneTypes = (typeof PhoneTypes)[keyof typeof PhoneTypes];

/** In display order. */
export const phoneTypeNames = Object.keys(PhoneTypes) as (keyof typeof PhoneTypes)[];

export function getPhoneTypeName(type: number): keyof typeof PhoneTypes | undefined {
  return phoneTypeNames.find((name) => PhoneTypes[name] === type);
}

/** A phone number of a profile or of a phone field. */
export interface PhoneEntry {
  /** Phone numbers of a profile get their id from the platform. */
  id?: string;
  /** Two-letter country code. */
  phone_country: string;
  /** The number without the country's calling code. */
  phone_number: string;
  phone_extension: string;
  phone_type: number;
  sys_root: string;
  /** Set by the platform; send it back unchanged. */
  sys_title?: string;
}

/** The parts of a phone number that a phone field shows. */
export const PhoneDisplayFormat = {
  number_flag_type: 'number_flag_type',
  number_with_flag: 'number_with_flag',
  number_only: 'number_only',
} as const;
export type PhoneDisplayFormat = (typeof PhoneDisplayFormat)[keyof typeof PhoneDisplayFormat];

export const PhoneEntriesAllowed = { single: 'single', multiple: 'multiple' } as const;
export type PhoneEntriesAllowed = (typeof PhoneEntriesAllowed)[keyof typeof PhoneEntriesAllowed];

export const defaultCountryCode = 'US';
