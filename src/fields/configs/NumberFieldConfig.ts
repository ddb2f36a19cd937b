/*
 * Formats, compares and sorts plain numbers by passing the raw value to shared number helpers.
 * Editing and search text comes from numberText, while shown values and titles are formatted with
 * the field's own settings.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { Comparisons } from '@/model/reports/Comparisons';
import { defaultValue, iconColor } from '../configParts';
import { cutNumber, formatNumber } from '../decimals';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import {
  isNumberMissing,
  matchesDecimal,
  numberGroupKey,
  numberSortKey,
  numberText,
} from '../numberComparisons';
import { joinTexts } from '../readValue';

/**
 * The fallback depends on the text being empty, not on the number being zero: the text "0" is
 * kept.
 */
function getText(_field: unknown, fallback: string, value: unknown): string {
  return numberText(value) || fallback;
}

export const NumberFieldConfig: FieldConfig = {
  name: FieldType.numberfield,
  label: 'field-types.number.label',
  icon: 'number',
  hasDefaultTab: true,
  width: gridRowWidth,
  migratedParams: ['include_labels', 'prefix', 'suffix', 'precision', 'allow_negative'],
  getIconColor: iconColor('numberfield'),
  getValue: getText,
  getStringValue: getText,
  sortValue: (_field, value) => numberSortKey(value, ''),
  groupValue: numberGroupKey,
  // The check for a missing number must come before matchesDecimal, which otherwise decides alone
  // how an empty field compares.
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    // An empty field matches "is equal to 0", but also every "is not equal to".
    if (comparison === Comparisons.is_not_equal_to && isNumberMissing(value)) return true;
    return matchesDecimal(comparison, value, wanted);
  },
  findValue: getText,
  shownValue: (field, value) => formatNumber(value, field.params),
  // A list, as well as a single value, is accepted: each item is cut by the field's settings
  // before the texts are joined.
  recordTitle: (field, value) => joinTexts(value, (item) => cutNumber(field, item)),
  recordTemplate: defaultValue,
  collapsedTitle: (field: FieldModel, value) => cutNumber(field, value) || undefined,
};
