/*
 * Extracts IP addresses from a value's entries and uses them for text, sorting, grouping and
 * filtering. All of these go through getAddresses, which keeps one item per entry, blank or not,
 * so the emptiness test has to look at the items and not at the length of the list.
 */
import { FieldType } from '@/model/fields/FieldType';
import { includeEquivalent } from '@/utils/includeEquivalent';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { keyIn, mergeIfMultiple } from '../mergeValues';
import { flatList, joinEntries, textMember } from '../readValue';
import { matchesText } from '../textComparisons';

function getAddresses(value: unknown): string[] {
  return flatList(value).map((entry) => textMember(entry, 'address'));
}

/**
 * The fallback is ignored, so a value without entries gives empty text.
 */
function getText(_field: unknown, _fallback: string, value: unknown): string {
  return getAddresses(value).join(', ');
}

export const IPAddressFieldConfig: FieldConfig = {
  name: FieldType.ipaddressfield,
  label: 'field-types.advanced.ipaddress',
  icon: 'internet-protocol',
  params: { unique: false, required: false, hidden: false, default_value: '', help_doc: null },
  hasDefaultTab: true,
  width: gridRowWidth,
  getIconColor: iconColor('ipaddressfield'),
  getValue: getText,
  getStringValue: getText,
  sortValue: (_field, value) => getAddresses(value).join(', '),
  // Only the first address forms the group, and a value without entries goes to the empty group.
  groupValue: (value) => getAddresses(value)[0] ?? '',
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    const addresses = getAddresses(value);
    // Entries whose addresses are all blank count as empty, just like a missing list.
    return matchesText(comparison, {
      isEmpty: !addresses.some(Boolean),
      // One equal address among several is enough, and the whole text must agree exactly; contains
      // is left to includeEquivalent.
      is: () => addresses.some((address) => address === wanted),
      contains: () => addresses.some((address) => includeEquivalent(address, wanted)),
    });
  },
  findValue: (_field, _fallback, value) => getAddresses(value).join(' '),
  // Addresses within an entry are joined by spaces, as in the search text, not by commas as in
  // getText.
  recordTitle: (_field, value) => joinEntries(value, (entry) => getAddresses(entry).join(' ')),
  mergeValue: mergeIfMultiple(keyIn('address')),
  recordTemplate: defaultValue,
};
