/*
 * Turns the links stored in a field into titles for display, sorting, search and filtering. A raw
 * value is first resolved by getLinkedRecords, with the stores and the application id, and the
 * records found are then mapped to titles. Search and filtering also hand over the related
 * records, while the display and sort paths share getTitles, which drops empty titles. Filtering
 * needs titles for the contains comparisons alone; the others work on the flattened value without
 * resolving it.
 */
import { FieldType } from '@/model/fields/FieldType';
import { Comparisons } from '@/model/reports/Comparisons';
import { includeEquivalent } from '@/utils/includeEquivalent';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig, FieldStores } from '../FieldConfig';
import { getOwnTitle, getTitle } from '../getTitle';
import { gridRowWidth } from '../layoutSizes';
import { getLinkedRecords } from '../linkedRecords';
import { matchesList } from '../listComparisons';
import { mergeIfMultiple } from '../mergeValues';
import { flatList, plainText } from '../readValue';
import { matchesText } from '../textComparisons';

function getTitles(
  value: unknown,
  stores: FieldStores | undefined,
  applicationId: string | undefined,
): string[] {
  return getLinkedRecords(value, stores, applicationId).map(getTitle).filter(Boolean);
}

export const LinkedRecordConfig: FieldConfig = {
  name: FieldType.linkedrecordfield,
  label: 'field-types.basic.linked-record',
  icon: 'linked-records-2',
  hasDefaultTab: false,
  width: gridRowWidth,
  getIconColor: iconColor('linkedrecordfield'),
  getValue: () => '',
  // The fallback stands for a value without links; links whose titles are all empty give ''
  // instead.
  getStringValue: (_field, fallback, value, stores, applicationId) =>
    flatList(value).length > 0 ? getTitles(value, stores, applicationId).join(', ') : fallback,
  // Each title gets a leading space and lower case, so "Beta" and "Acme" become " beta acme", in
  // link order.
  sortValue: (_field, value, stores, _groupKeyMode, applicationId) =>
    getTitles(value, stores, applicationId)
      .map((title) => ` ${title.toLowerCase()}`)
      .join(''),
  groupValue: (value) => plainText(flatList(value)[0]),
  filterPredicate: ({ comparison, value: wanted }, _field, value, stores, relatedRecords, applicationId) => {
    if (comparison !== Comparisons.is_contains && comparison !== Comparisons.is_not_contains) {
      return matchesList(comparison, flatList(value), wanted);
    }
    const records = getLinkedRecords(value, stores, applicationId, relatedRecords);
    const contains = () =>
      records.some((record) => includeEquivalent(getOwnTitle(record) || undefined, wanted));
    // Just the two contains comparisons get this far, so `is` can be a constant.
    return matchesText(comparison, { is: () => false, contains });
  },
  findValue: (_field, _fallback, value, stores, relatedRecords, applicationId) =>
    getLinkedRecords(value, stores, applicationId, relatedRecords).map(getTitle).join(' '),
  recordTitle: (_field, value, stores, applicationId) => getTitles(value, stores, applicationId).join(', '),
  mergeValue: mergeIfMultiple(),
  recordTemplate: defaultValue,
  // A list is taken as links and resolved to titles; any other condition is shown as plain text.
  spotlightValue: (_field, conditionValue, stores, applicationId) =>
    Array.isArray(conditionValue)
      ? getLinkedRecords(conditionValue, stores, applicationId).map(getOwnTitle).join(', ')
      : plainText(conditionValue),
};
