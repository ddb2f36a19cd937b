/*
 * Reads, compares and names a status, which is stored as the value of one of the field's choices.
 * Most functions first take the status out of the stored value with statusOf and then look up its
 * label or position among the choices. Texts and record titles go through getLabels. Whether work
 * is done is a separate question: isCompleted answers it for the two completion filters.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { getValueField } from '@/model/fields/nestedFields';
import { Comparisons } from '@/model/reports/Comparisons';
import { defaultChoices, findChoiceOrder, getChoice, getChoiceLabel, getChoiceOrder } from '../choices';
import { iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { matchesChoice } from '../listComparisons';
import { migrateToStatuses } from '../migrateChoices';
import { joinTexts, plainText, statusOf } from '../readValue';

export interface StatusValue {
  /** The value of one of the field's choices. */
  value: string;
  updated_on?: string | null;
}

/** The value of the standard choice for completed work. */
const COMPLETE = 'complete';

/** Members can mark any status as complete. A lookup or formula has its choices in the field that it shows. */
function isCompleted(field: FieldModel, status: unknown): boolean {
  // The choice's own flag wins, even when it is false: a choice "complete" with is_complete false
  // is not completed. The value itself decides only when the choice or its flag is missing.
  return getChoice(getValueField(field), status)?.is_complete ?? status === COMPLETE;
}

function getLabels(field: FieldModel, value: unknown): string {
  return joinTexts(value, (status) => getChoiceLabel(field, statusOf(status)));
}

export const StatusFieldConfig: FieldConfig = {
  name: FieldType.statusfield,
  label: 'field-types.status.label',
  icon: 'status',
  hasDefaultTab: true,
  width: gridRowWidth,
  migratedParams: ['choices'],
  migrateChoices: migrateToStatuses,
  getIconColor: iconColor('statusfield'),
  getValue: (field, _fallback, value) => getLabels(field, value),
  getStringValue: (field, _fallback, value) => getLabels(field, value),
  sortValue: (field: FieldModel, value) => getChoiceOrder(field, statusOf(value)),
  groupValue: (value) => plainText(statusOf(value)),
  filterPredicate: ({ comparison, value: wanted }, field, value) => {
    const status = statusOf(value);
    // Both completion filters ignore the wanted value. They must come before matchesChoice, which
    // gets the bare status and not the field with its completion flags.
    if (comparison === Comparisons.is_completed) return isCompleted(field, status);
    if (comparison === Comparisons.is_not_completed) return !isCompleted(field, status);
    return matchesChoice(comparison, status, wanted);
  },
  findValue: (field, fallback, value) => getChoiceLabel(field, statusOf(value)) || fallback,
  recordTitle: getLabels,
  recordTemplate: defaultChoices,
  collapsedTitle: (field: FieldModel, value) => findChoiceOrder(field, statusOf(value)),
  // The condition's values are looked up as they are, without statusOf.
  spotlightValue: (field, conditionValue) =>
    joinTexts(conditionValue, (value) => getChoiceLabel(field, value)),
};
