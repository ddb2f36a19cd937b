/*
 * Describes a field with one selected choice, stored as a reference whose label is looked up in
 * the field's definition. Methods for a single record reduce the value with singleValue first,
 * while titles and spotlight texts accept lists through getLabels.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { defaultChoices, getChoiceLabel, getChoiceOrder } from '../choices';
import { iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { matchesChoice } from '../listComparisons';
import { migrateChoices } from '../migrateChoices';
import { joinTexts, plainText, singleValue } from '../readValue';

/**
 * An empty label gives the fallback, whether nothing is selected or the lookup finds no text.
 */
function getText(field: FieldModel, fallback: string, value: unknown): string {
  return getChoiceLabel(field, singleValue(value)) || fallback;
}

function getLabels(field: FieldModel, value: unknown): string {
  return joinTexts(value, (choice) => getChoiceLabel(field, choice));
}

export const SingleSelectConfig: FieldConfig = {
  name: FieldType.singleselectfield,
  label: 'single-select.create-title',
  icon: 'link',
  hasDefaultTab: true,
  width: gridRowWidth,
  migratedParams: ['choices'],
  migrateChoices,
  getIconColor: iconColor('singleselectfield'),
  getValue: getText,
  getStringValue: getText,
  // Sorts by the choice's order in the field, not alphabetically by label.
  sortValue: (field: FieldModel, value) => getChoiceOrder(field, singleValue(value)),
  groupValue: (value) => plainText(singleValue(value)),
  // Compares the stored choice with the wanted one; labels play no part, so renaming a choice
  // leaves its filters unaffected.
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesChoice(comparison, singleValue(value), wanted),
  findValue: getText,
  recordTitle: getLabels,
  recordTemplate: defaultChoices,
  spotlightValue: getLabels,
};
