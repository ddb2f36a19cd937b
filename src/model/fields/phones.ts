/** The values are those of the wire. */
export const PhoneTypes = { office: 1, mobile: 2, home: 4, fax: 5, other: 8 } as const;
export type PhoneTypes = (typeof PhoneTypes)[keyof typeof PhoneTypes];

/** In the order in which they are offered. */
export const phoneTypeNames = Object.keys(PhoneTypes) as (keyof typeof PhoneTypes)[];

export function getPhoneTypeName(type: number): keyof typeof PhoneTypes | undefined {
  return phoneTypeNames.find((name) => PhoneTypes[name] === type);
}

/** One phone of a profile or of a phone field. */
export interface PhoneEntry {
  /** Phones added on the profile get theirs from the platform. */
  id?: string;
  /** A two-letter country code. */
  phone_country: string;
  /** Without the country's calling code. */
  phone_number: string;
  phone_extension: string;
  phone_type: number;
  sys_root: string;
  /** Written by the platform and sent back as it came. */
  sys_title?: string;
}

/** What a phone field shows of a phone. */
export const PhoneDisplayFormat = {
  number_flag_type: 'number_flag_type',
  number_with_flag: 'number_with_flag',
  number_only: 'number_only',
} as const;
export type PhoneDisplayFormat = (typeof PhoneDisplayFormat)[keyof typeof PhoneDisplayFormat];

export const PhoneEntriesAllowed = { single: 'single', multiple: 'multiple' } as const;
export type PhoneEntriesAllowed = (typeof PhoneEntriesAllowed)[keyof typeof PhoneEntriesAllowed];

export const defaultCountryCode = 'US';
