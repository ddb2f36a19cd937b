/*
 * Brings the value of a phone field, be it a list, one entry or a bare text, into entries of one
 * shape.
 */
import { type PhoneEntry, PhoneTypes } from '@/model/fields/phones';
import { asList, memberOf, phoneNumberOf, textMember } from './readValue';

/** The phone numbers in the value of a phone field. */
export function readPhones(value: unknown): PhoneEntry[] {
  // Members not named here survive through the spread. A type that is missing, 0 or no number
  // becomes `PhoneTypes.office`.
  const phones = asList(value).map((phone) => ({
    ...(typeof phone === 'object' && phone),
    ...(memberOf(phone, 'id') !== undefined && { id: textMember(phone, 'id') }),
    phone_country: textMember(phone, 'phone_country'),
    phone_number: phoneNumberOf(phone),
    phone_extension: textMember(phone, 'phone_extension'),
    phone_type: Number(textMember(phone, 'phone_type')) || PhoneTypes.office,
    sys_root: textMember(phone, 'sys_root'),
  }));
  return phones.filter((phone) => phone.phone_number);
}
