import { FieldType } from '@/model/fields/FieldType';
import { Comparisons } from '@/model/reports/Comparisons';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { flatList, singleValue } from '../readValue';
import { getAnswerFromBoolean } from '../yesNoChoices';

function getText(_field: unknown, _fallback: string, value: unknown): string {
  return getAnswerFromBoolean(singleValue(value));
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
  sortValue: (_field, value) => !singleValue(value),
  /** Records created before the field have no value, which counts as "no". */
  groupValue: (value) => String(Boolean(singleValue(value))),
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    comparison !== Comparisons.is || Boolean(singleValue(value)) === Boolean(wanted),
  findValue: getText,
  recordTitle: (_field, value) => (value ? flatList(value).map(getAnswerFromBoolean).join(', ') : ''),
  recordTemplate: defaultValue,
  collapsedTitle: (_field, value) => getAnswerFromBoolean(singleValue(value)),
  spotlightValue: (_field, conditionValue) => getAnswerFromBoolean(conditionValue),
};
