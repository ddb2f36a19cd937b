/*
 * Covers percentages that are stored as numbers and get their sign only when text is made from
 * them. Sorting, grouping and filtering use the same number helpers on the raw value, so the sign
 * never takes part in a comparison.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { defaultValue, iconColor } from '../configParts';
import { cutNumber, formatPercent } from '../decimals';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { matchesDecimal, numberGroupKey, numberSortKey, numberText } from '../numberComparisons';
import { joinTexts } from '../readValue';

export const PercentFieldConfig: FieldConfig = {
  name: FieldType.percentfield,
  label: 'field-types.percent.label',
  icon: 'percent',
  hasDefaultTab: true,
  width: gridRowWidth,
  migratedParams: ['precision', 'allow_negative'],
  getIconColor: iconColor('percentfield'),
  // The result of numberSortKey may not be a string, so it is converted before it is returned.
  getValue: (_field, fallback, value) => String(numberSortKey(value, fallback)),
  sortValue: (_field, value) => numberSortKey(value, ''),
  groupValue: numberGroupKey,
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesDecimal(comparison, value, wanted),
  // Text 12.5 becomes "12.5%"; the test comes first so that an empty value gives the fallback and
  // not a lone "%".
  findValue: (_field, fallback, value) => (numberText(value) ? `${numberText(value)}%` : fallback),
  shownValue: (field, value) => formatPercent(value, field.params),
  recordTitle: (field, value) => joinTexts(value, (item) => cutNumber(field, item)),
  recordTemplate: defaultValue,
  // Tests the uncut number text, so a value of 0 still gets a title while an empty one gives
  // undefined.
  collapsedTitle: (field: FieldModel, value) =>
    numberText(value) ? `${cutNumber(field, value)} %` : undefined,
};
