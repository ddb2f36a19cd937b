import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { getNestedFieldType } from '@/model/fields/nestedFields';
import { iconColor } from '../configParts';
import type { FieldConfig, SortKey } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { asList, plainText } from '../readValue';
import { getFoundTarget, getTargetSpotlight, getTargetText, getTargetTitle } from '../targetAnswers';
import { targetConfig } from '../targetConfig';

/** 0 and false are results too. */
function hasResult(value: unknown): boolean {
  return asList(value).length > 0;
}

/** Shows a value calculated by the server; everything else is delegated to the configuration of the result's type. */
export const FormulaFieldConfig: FieldConfig = {
  name: FieldType.formulafield,
  label: 'field-types.formula.field-config.label',
  icon: 'formula',
  hasDefaultTab: false,
  width: gridRowWidth,
  getIconColor: iconColor('formulafield'),
  getValue: (_field, fallback, value) => plainText(value) || fallback,
  getStringValue: (field, fallback, value, stores, applicationId) =>
    hasResult(value) ? getTargetText(field, fallback, value, stores, applicationId) : fallback,
  /** Only used when the formula has no target: otherwise sorting uses the configuration of the target's type. */
  sortValue: (_field, value): SortKey => (typeof value === 'number' ? value : plainText(value)),
  groupValue: (value, field, locale, targetOrField, mode, stores) => {
    const target = field.params?.target_field_structure;
    if (!target) return '';
    // The type decides where records without a result belong: a missing yes/no counts as "no".
    const result = hasResult(value) ? value : null;
    return targetConfig(target.field_type).groupValue(result, target, locale, targetOrField, mode, stores);
  },
  filterPredicate: (condition, field, value, stores, relatedRecords, applicationId) => {
    const type = getNestedFieldType(field);
    // Without a target there is no type to compare by: match everything.
    if (traitsOf(type).actsAsTarget) return true;
    return targetConfig(type).filterPredicate(condition, field, value, stores, relatedRecords, applicationId);
  },
  findValue: (field, fallback, value, stores, relatedRecords, applicationId) => {
    if (!hasResult(value)) return fallback;
    const target = field.params?.target_field_structure;
    const config = targetConfig(target?.field_type);
    return (
      config.findValue(target ?? field, fallback, value, stores, relatedRecords, applicationId) || fallback
    );
  },
  shownValue: (field, value, stores, applicationId) =>
    getFoundTarget(field.params?.target_field_structure, value, stores, applicationId),
  recordTitle: getTargetTitle,
  recordTemplate: (field, stores) => {
    const type = getNestedFieldType(field);
    return traitsOf(type).actsAsTarget ? null : targetConfig(type).recordTemplate(field, stores);
  },
  spotlightValue: getTargetSpotlight,
};
