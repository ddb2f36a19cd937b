/*
 * Shows a result calculated over linked records, and handles it partly as a number and partly
 * through the field it is based on. Sorting and filtering are numeric, while grouping, titles and
 * spotlight texts are delegated to the target's configuration or helpers. getResultField links the
 * two: when it returns the rollup field itself, there is no target to delegate to.
 */
import { FieldType } from '@/model/fields/FieldType';
import { getResultField } from '@/model/fields/nestedFields';
import { disableField, iconColor } from '../configParts';
import { formatResult } from '../decimals';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { isNumberMissing, matchesOptionalNumber, numberSortKey, toNumber } from '../numberComparisons';
import { plainText } from '../readValue';
import { getFoundTarget, getTargetSpotlight, getTargetTitle } from '../targetAnswers';
import { targetConfig } from '../targetConfig';

function getText(_field: unknown, fallback: string, value: unknown): string {
  return plainText(value) || fallback;
}

/** Aggregates a numeric field of the linked records. */
export const RollupFieldConfig: FieldConfig = {
  name: FieldType.rollupfield,
  label: 'field-types.rollup.field-config.label',
  icon: 'rollup',
  hasDefaultTab: false,
  width: gridRowWidth,
  disabledErrorMessage: 'field-types.lookup.field-config.tooltip-text',
  isDisabled: (application) => disableField(application, FieldType.linkedrecordfield),
  getIconColor: iconColor('rollupfield'),
  getValue: getText,
  sortValue: (_field, value) => numberSortKey(value, ''),
  groupValue: (value, field, locale, targetOrField, mode, stores) => {
    const target = getResultField(field);
    // Without this stop, grouping would delegate to the rollup's own type. Only null and undefined
    // are excluded as values, so a result of 0 is still grouped.
    if (target === field || value == null) return '';
    return targetConfig(target.field_type).groupValue(value, target, locale, targetOrField, mode, stores);
  },
  // Whether the number is missing is passed separately, so that an empty result can be told apart
  // from 0.
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesOptionalNumber(comparison, toNumber(value), toNumber(wanted), isNumberMissing(value)),
  findValue: getText,
  // Joins the formatted number and the target's text with a null character, which is there even
  // when the second part is empty.
  shownValue: (field, value, stores, applicationId) => {
    const result = getResultField(field);
    const text = result === field ? '' : getFoundTarget(result, value, stores, applicationId);
    return `${formatResult(value)}\0${text}`;
  },
  recordTitle: getTargetTitle,
  recordTemplate: () => null,
  // Falls back to the condition's plain text when the target gives none.
  spotlightValue: (field, conditionValue, stores, applicationId) =>
    getTargetSpotlight(field, conditionValue, stores, applicationId) || plainText(conditionValue),
};
