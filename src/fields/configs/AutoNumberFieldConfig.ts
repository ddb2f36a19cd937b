/*
 * Configures auto numbers, which are compared as plain numbers but shown with the field's prefix,
 * zeros and suffix. Sorting, grouping and filtering use the number helpers, while search and
 * titles go through `getAutonumberText`.
 */
import { FieldType } from '@/model/fields/FieldType';
import { getAutonumberText } from '../autoNumber';
import { iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { isNumberMissing, matchesNumber, numberGroupKey, numberText, toNumber } from '../numberComparisons';
import { joinTexts, singleValue } from '../readValue';

export const AutoNumberFieldConfig: FieldConfig = {
  name: FieldType.autonumberfield,
  label: 'field-types.autonumber.label',
  icon: 'autonumber',
  slug: 'autonumber',
  params: { unique: false, max_length: undefined, default_value: '', help_doc: null },
  hasDefaultTab: false,
  width: gridRowWidth,
  disabledErrorMessage: 'field-types.autonumber.unique-tooltip-message',
  getIconColor: iconColor('autonumberfield'),
  getValue: (_field, fallback, value) => numberText(value) || fallback,
  // NaN and 0 both fall back to -1, so a record without a number sorts before number 1.
  sortValue: (_field, value) => toNumber(value) || -1,
  groupValue: numberGroupKey,
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesNumber(comparison, toNumber(value), toNumber(wanted), isNumberMissing(value)),
  // With three leading zeros, 12 is found as "0012" between prefix and suffix.
  findValue: (field, fallback, value) => getAutonumberText(field.params, singleValue(value)) || fallback,
  recordTitle: (field, value) => joinTexts(value, (number) => getAutonumberText(field.params, number)),
  recordTemplate: () => null,
  // A field that is given as a string has no settings to format by.
  collapsedTitle: (field, value) =>
    typeof field === 'string' ? '' : getAutonumberText(field.params, singleValue(value)),
};
