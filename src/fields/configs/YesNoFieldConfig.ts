/*
 * Reduces a value to yes or no. isYes decides how records are sorted, grouped and filtered, and
 * getAnswerFromBoolean gives the text to show, so the two must agree on what counts as yes.
 */
import { FieldType } from '@/model/fields/FieldType';
import { Comparisons } from '@/model/reports/Comparisons';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { flatList } from '../readValue';
import { getAnswerFromBoolean, isYes } from '../yesNoChoices';

function getText(_field: unknown, _fallback: string, value: unknown): string {
  return getAnswerFromBoolean(value);
}

export const YesNoFieldConfig: FieldConfig = {
  name: FieldType.yesnofield,
  label: 'field-types.yesno.label',
  icon: 'yes-and-no',
  hasDefaultTab: true,
  width: gridRowWidth,
  migratedParams: ['choices'],
  getIconColor: iconColor('yesnofield'),
  getValue: getText,
  getStringValue: getText,
  /** "Yes" sorts first. */
  sortValue: (_field, value) => !isYes(value),
  /** Records created before the field have no value, which counts as "no". */
  groupValue: (value) => String(isYes(value)),
  // Any comparison other than "is" lets all records through. Both sides go through isYes, so a
  // record without a value is found by a filter for "no".
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    comparison !== Comparisons.is || isYes(value) === isYes(wanted),
  findValue: getText,
  // Without a value the title stays empty, whereas getText asks for an answer even then. A list
  // gives one answer per item.
  recordTitle: (_field, value) => (value ? flatList(value).map(getAnswerFromBoolean).join(', ') : ''),
  recordTemplate: defaultValue,
  collapsedTitle: (_field, value) => getAnswerFromBoolean(value),
  spotlightValue: (_field, conditionValue) => getAnswerFromBoolean(conditionValue),
};
