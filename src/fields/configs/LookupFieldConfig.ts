import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { getNestedFieldTypeAndValue } from '@/model/fields/nestedFields';
import { isEmpty } from '@/utils/isEmpty';
import { disableField, iconColor } from '../configParts';
import { getTime } from '../dates/timeZone';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { generateLookupOldStructure } from '../lookupValue';
import { memberOf, plainText } from '../readValue';
import { reloadRecords } from '../reloadRecords';
import { getFoundTarget, getTargetSpotlight, getTargetText, getTargetTitle } from '../targetAnswers';
import { targetConfig } from '../targetConfig';

/** Shows a field of the linked records; everything else is delegated to the configuration of that field's type. */
export const LookupFieldConfig: FieldConfig = {
  name: FieldType.lookupfield,
  label: 'field-types.lookup.field-config.label',
  icon: 'lookup',
  hasDefaultTab: false,
  width: gridRowWidth,
  disabledErrorMessage: 'field-types.lookup.field-config.tooltip-text',
  isDisabled: (application) => disableField(application, FieldType.linkedrecordfield),
  getIconColor: iconColor('lookupfield'),
  getValue: (_field, fallback, value) => plainText(value) || fallback,
  getStringValue: (field, fallback, value, stores, applicationId) =>
    isEmpty(value)
      ? fallback
      : getTargetText(field, fallback, generateLookupOldStructure(value)[0], stores, applicationId),
  /** Only used when the lookup has no target: otherwise sorting uses the configuration of the target's type. */
  sortValue: (_field, value) => {
    const end = memberOf(memberOf(generateLookupOldStructure(value)[0], 'to_date'), 'date');
    return getTime(plainText(end)) || 0;
  },
  groupValue: (value, field, locale, targetOrField, mode, stores) => {
    const target = field.params?.target_field_structure;
    if (isEmpty(value) || !target) return '';
    const [first] = generateLookupOldStructure(value);
    return targetConfig(target.field_type).groupValue(first, target, locale, targetOrField, mode, stores);
  },
  /** Only compares the value of the first linked record. */
  filterPredicate: (condition, field, value, stores, relatedRecords, applicationId) => {
    const target = field.params?.target_field_structure;
    if (!target) return true;
    const [type, single] = getNestedFieldTypeAndValue(target, generateLookupOldStructure(value));
    // Without a final target there is no type to compare by: match everything.
    if (traitsOf(type).actsAsTarget) return true;
    return targetConfig(type).filterPredicate(
      condition,
      field,
      single,
      stores,
      relatedRecords,
      applicationId,
    );
  },
  findValue: (field, fallback, value, stores, relatedRecords, applicationId) => {
    const found = generateLookupOldStructure(value).find((item) => item != null);
    if (found === undefined) return fallback;
    const target = field.params?.target_field_structure;
    const config = targetConfig(target?.field_type);
    return config.findValue(target ?? field, fallback, found, stores, relatedRecords, applicationId);
  },
  /** The texts of all linked records, because cells show several. */
  shownValue: (field, value, stores, applicationId) =>
    generateLookupOldStructure(value)
      .map((item) => getFoundTarget(field.params?.target_field_structure, item, stores, applicationId))
      .join('\n'),
  recordTitle: getTargetTitle,
  recordTemplate: () => [],
  spotlightValue: getTargetSpotlight,
  onFieldAdded: (_fieldStore, _solutionStore, _solutionId, applicationId) => reloadRecords(applicationId),
};
