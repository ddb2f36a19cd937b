/*
 * Handles a slider's number, treating 0 as not filled in wherever text is produced. Text, grouping
 * and record titles share getSliderText for this, whereas sorting and filtering receive the stored
 * value untouched.
 */
import { FieldType } from '@/model/fields/FieldType';
import { defaultNumber, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { matchesStoredNumber, numberSortKey, numberText, toNumber } from '../numberComparisons';
import { joinTexts } from '../readValue';

/** An empty string for 0, which is the value of a slider that was never moved. */
function getSliderText(value: unknown): string {
  return toNumber(value) ? numberText(value) : '';
}

/**
 * Because 0 has no text, a slider at 0 shows the fallback just as an empty one does.
 */
function getText(_field: unknown, fallback: string, value: unknown): string {
  return getSliderText(value) || fallback;
}

export const NumberSliderFieldConfig: FieldConfig = {
  name: FieldType.numbersliderfield,
  label: 'field-types.number-slider.title',
  icon: 'number',
  hasDefaultTab: true,
  width: gridRowWidth,
  getIconColor: iconColor('numbersliderfield'),
  getValue: getText,
  sortValue: (_field, value) => numberSortKey(value, ''),
  // A value of 25 gives the key "-25"; 0 and empty values share the key ''.
  groupValue: (value) => (getSliderText(value) ? `-${getSliderText(value)}` : ''),
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesStoredNumber(comparison, value, wanted),
  findValue: getText,
  recordTitle: (_field, value) => joinTexts(value, getSliderText),
  recordTemplate: defaultNumber,
  // Returns the number itself, with undefined in place of 0.
  collapsedTitle: (_field, value) => toNumber(value) || undefined,
};
