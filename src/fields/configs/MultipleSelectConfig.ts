/*
 * Describes a field that holds several choices at once. The stored value refers to choices, and
 * the labels to show are looked up in the field's own definition, so text methods go through
 * getLabels while filtering and grouping use the stored choices directly. Sorting and collapsed
 * titles depend on the position of choices in the field.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { defaultChoices, findChoiceOrder, getChoiceLabel, getChoiceOrder } from '../choices';
import { iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { matchesList } from '../listComparisons';
import { mergeList } from '../mergeValues';
import { migrateChoices } from '../migrateChoices';
import { flatList, joinTexts, plainText } from '../readValue';

function getLabels(field: FieldModel, value: unknown, separator = ', '): string {
  return joinTexts(value, (choice) => getChoiceLabel(field, choice), separator);
}

/**
 * The fallback also applies when choices are stored but no label text comes out of them.
 */
function getText(field: FieldModel, fallback: string, value: unknown): string {
  return getLabels(field, value) || fallback;
}

export const MultipleSelectConfig: FieldConfig = {
  name: FieldType.multipleselectfield,
  label: 'multiple-select.create-title',
  icon: 'link',
  hasDefaultTab: true,
  width: gridRowWidth,
  migratedParams: ['choices'],
  migrateChoices,
  getIconColor: iconColor('multipleselectfield'),
  getValue: getText,
  getStringValue: getText,
  sortValue: (field: FieldModel, value) => getChoiceOrder(field, value),
  // Groups by the first stored choice alone, so a record with several choices gets one key.
  groupValue: (value) => plainText(flatList(value)[0]),
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesList(comparison, flatList(value), wanted),
  findValue: (field, fallback, value) => getLabels(field, value, ' ') || fallback,
  shownValue: (field, value) => getLabels(field, value),
  recordTitle: (field, value) => getLabels(field, value),
  mergeValue: mergeList(),
  recordTemplate: defaultChoices,
  // The explicit test for undefined keeps order 0, which gives "_0"; a plain truth test would lose
  // the first position.
  collapsedTitle: (field: FieldModel, value) => {
    const order = findChoiceOrder(field, value);
    return order === undefined ? undefined : `_${order}`;
  },
  spotlightValue: (field, conditionValue) => getLabels(field, conditionValue, ' '),
};
