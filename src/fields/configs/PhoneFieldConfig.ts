/*
 * Reads phone entries, which may be single, listed or nested in lists, and derives texts, sort
 * keys and matches from their numbers. Most methods flatten the value first and then take the
 * number of each entry; titles prefer the one stored with the entry.
 */
import { FieldType } from '@/model/fields/FieldType';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { keyIn, mergeIfMultiple } from '../mergeValues';
import {
  digitsOf,
  getPhoneSpellings,
  isSomePhoneNumberContains,
  isSomePhoneNumbersAreEqual,
} from '../phoneNumbers';
import { asList, flatList, joinTexts, lineOf, phoneNumberOf, textMember } from '../readValue';
import { matchesText } from '../textComparisons';

/** The title that the platform writes; one that was just entered has none yet. */
function getTitle(phone: unknown): string {
  return textMember(phone, 'sys_title') || phoneNumberOf(phone);
}

export const PhoneFieldConfig: FieldConfig = {
  name: FieldType.phonefield,
  label: 'field-types.basic.phone',
  icon: 'phone',
  hasDefaultTab: true,
  width: 224,
  getIconColor: iconColor('phonefield'),
  getValue: (_field, fallback, value) => joinTexts(value, phoneNumberOf) || fallback,
  // Sorts by digits alone, so spaces or brackets in a number do not affect the order; several
  // phones are joined by commas.
  sortValue: (_field, value) =>
    flatList(value)
      .map((phone) => lineOf(phone, (entry) => digitsOf(phoneNumberOf(entry))))
      .join(','),
  groupValue: (value) => phoneNumberOf(flatList(value)[0]),
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    // Flattening lets one condition cover every phone. Entries without a number count as empty,
    // even if the list itself has items.
    const phones = flatList(value);
    return matchesText(comparison, {
      isEmpty: !phones.some(phoneNumberOf),
      is: () => isSomePhoneNumbersAreEqual(wanted, phones),
      contains: () => isSomePhoneNumberContains(wanted, phones),
    });
  },
  // Gives just the first phone's number, while shownValue lists the spellings of all phones.
  findValue: (_field, fallback, value) => phoneNumberOf(flatList(value)[0]) || fallback,
  shownValue: (_field, value) => flatList(value).flatMap(getPhoneSpellings).join(' '),
  // An inner list is joined by spaces and the outer one by commas, so [[A, B], C] reads "A B, C".
  // Parts without a title are dropped before the outer join.
  recordTitle: (_field, value) =>
    asList(value)
      .map((entry) => (Array.isArray(entry) ? entry.map(getTitle).join(' ') : getTitle(entry)))
      .filter(Boolean)
      .join(', '),
  mergeValue: mergeIfMultiple(keyIn('id', 'phone_number')),
  recordTemplate: defaultValue,
  collapsedTitle: (_field, value) => getTitle(flatList(value)[0]) || undefined,
};
