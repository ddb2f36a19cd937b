/*
 * Turns stored links into text, sort and group keys, filter operands and search variants.
 * Addresses are read with addressOf, and getBareUrl reduces them to a common form where equality
 * or the shown value should not depend on how the link was typed.
 */
import { FieldType } from '@/model/fields/FieldType';
import { includeEquivalent } from '@/utils/includeEquivalent';
import { iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { keyIn, mergeIfMultiple } from '../mergeValues';
import { addressOf, asList, flatList, joinEntries } from '../readValue';
import { matchesText } from '../textComparisons';

/** Removes the scheme, "www." and the last slash, so that a search matches without them. */
function getBareUrl(url: string): string {
  return url.replace(/^https?:\/\/(www\.)?|\/$/gi, '');
}

/**
 * Only a list gives text here; a value of another kind leads to the fallback in getText.
 */
function getUrls(value: unknown): string {
  return Array.isArray(value) ? flatList(value).map(addressOf).join(', ') : '';
}

function getText(_field: unknown, fallback: string, value: unknown): string {
  return getUrls(value) || fallback;
}

export const LinkFieldConfig: FieldConfig = {
  name: FieldType.linkfield,
  label: 'field-types.link.label',
  icon: 'link',
  hasDefaultTab: true,
  width: gridRowWidth,
  getIconColor: iconColor('linkfield'),
  getValue: getText,
  // Lower case keeps capital letters from affecting the order.
  sortValue: (_field, value) => getUrls(value).toLowerCase(),
  groupValue: (value) => addressOf(flatList(value)[0]),
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    const urls = flatList(value).map(addressOf).filter(Boolean);
    return matchesText(comparison, {
      isEmpty: urls.length === 0,
      // Both sides are reduced, so a link with a scheme equals the same one without it. Letter
      // case in the remaining text still counts.
      is: () => typeof wanted === 'string' && urls.some((url) => getBareUrl(url) === getBareUrl(wanted)),
      // The search runs over the full address, so a condition may also match the scheme.
      contains: () => urls.some((url) => includeEquivalent(url, wanted)),
    });
  },
  findValue: getText,
  // As browsers copy the address of a page, whatever of it was typed here.
  shownValue: (_field, value) =>
    flatList(value)
      .map((url) => getBareUrl(addressOf(url)))
      .map((url) => `https://${url}/ https://www.${url}/`)
      .join(' '),
  // Links of one entry are separated by semicolons and put in lower case.
  recordTitle: (_field, value) => joinEntries(value, (urls) => urls.map(addressOf).join(' ; ').toLowerCase()),
  mergeValue: mergeIfMultiple(keyIn('value')),
  // Other clients store an empty address for none.
  recordTemplate: (field) => asList(field.params?.default_value).filter(Boolean),
};
