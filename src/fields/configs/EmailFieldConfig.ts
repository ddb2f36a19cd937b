/*
 * Reads one or more email addresses from a value and offers them as joined text, a group key and
 * filter operands. The texts join all the addresses, while a group is formed by the first one
 * only.
 */
import { FieldType } from '@/model/fields/FieldType';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { keyIn, mergeIfMultiple } from '../mergeValues';
import { addressOf, flatList, joinTexts } from '../readValue';
import { matchesText } from '../textComparisons';

function getAddresses(value: unknown): string {
  return joinTexts(value, addressOf);
}

export const EmailFieldConfig: FieldConfig = {
  name: FieldType.emailfield,
  label: 'field-types.email.label',
  icon: 'email',
  hasDefaultTab: true,
  width: gridRowWidth,
  getIconColor: iconColor('emailfield'),
  getValue: (_field, fallback, value) => getAddresses(value) || fallback,
  // Only a list gives a sort key; any other value sorts as empty text.
  sortValue: (_field, value) => (Array.isArray(value) ? getAddresses(value) : ''),
  groupValue: (value) => addressOf(flatList(value)[0]),
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    // Blank addresses are dropped first, so that a list holding nothing but blanks counts as
    // empty.
    const addresses = flatList(value).map(addressOf).filter(Boolean);
    return matchesText(comparison, {
      isEmpty: addresses.length === 0,
      // Case-sensitive, like the comparison on the server.
      is: () => typeof wanted === 'string' && addresses.includes(wanted),
      // Part of an address is enough here, but letter case must still agree, and a condition that
      // is not a string matches nothing.
      contains: () => typeof wanted === 'string' && addresses.some((address) => address.includes(wanted)),
    });
  },
  findValue: (_field, fallback, value) => getAddresses(value) || fallback,
  recordTitle: (_field, value) => getAddresses(value),
  mergeValue: mergeIfMultiple(keyIn('value')),
  recordTemplate: defaultValue,
};
