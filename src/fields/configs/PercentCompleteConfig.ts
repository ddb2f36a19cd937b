/*
 * Handles a completion percentage in which missing and 0 mean the same. Most methods start from
 * getPercent, which settles on a number, and getPercentText then blanks out 0 for display;
 * filtering works on the stored value instead.
 */
import { FieldType } from '@/model/fields/FieldType';
import { defaultNumber, iconColor } from '../configParts';
import { formatResult } from '../decimals';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { matchesStoredNumber, toNumber } from '../numberComparisons';
import { joinTexts } from '../readValue';

/**
 * Input that gives no usable number becomes 0, so callers can calculate and format without a
 * check.
 */
function getPercent(value: unknown): number {
  return toNumber(value) || 0;
}

function getPercentText(value: unknown): string {
  return getPercent(value) ? String(getPercent(value)) : '';
}

export const PercentCompleteConfig: FieldConfig = {
  name: FieldType.percentcompletefield,
  label: 'field-types.project-essentials.percent-complete',
  icon: 'progress',
  hasDefaultTab: true,
  width: gridRowWidth,
  getIconColor: iconColor('percentcompletefield'),
  getValue: (_field, fallback, value) => getPercentText(value) || fallback,
  // Both 0 and an empty value become -1, which puts them below each positive percentage.
  sortValue: (_field, value) => getPercent(value) || -1,
  groupValue: (value) => (getPercentText(value) ? `-${getPercentText(value)}` : ''),
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesStoredNumber(comparison, value, wanted),
  // Unlike getValue, this writes 0 as "0" and never uses the fallback.
  findValue: (_field, _fallback, value) => String(getPercent(value)),
  // Holds the percentage with and without a space before the sign: a formatted 40 gives "40% 40
  // %".
  shownValue: (_field, value) => {
    const percent = formatResult(getPercent(value));
    return `${percent}% ${percent} %`;
  },
  recordTitle: (_field, value) => joinTexts(value, getPercentText),
  recordTemplate: defaultNumber,
};
