/*
 * Configures colour fields, whose values are lists of colours with a hex code and perhaps a name.
 * Sorting, grouping and filtering work on the hex codes, while display and search use the field's
 * chosen format. Merging depends on whether the field allows several colours.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { allowsSeveral } from '@/model/fields/missingSettings';
import { getColorText, isColorContains, isColorsEqual, replaceHashTag } from '../colorFormats';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { keyIn, mergeEntries } from '../mergeValues';
import { flatList, joinEntries, joinTexts, plainText, textMember } from '../readValue';
import { matchesText } from '../textComparisons';

function getHex(color: unknown): string {
  return textMember(color, 'value');
}

function getDisplayText(field: FieldModel, color: unknown): string {
  // A lookup shows colours in the format of its target field, so those settings come first.
  const { display_format: format } = field.params?.target_field_structure?.params ?? field.params ?? {};
  return getColorText(getHex(color), format);
}

function getText(field: FieldModel, _fallback: string, value: unknown): string {
  return joinTexts(value, (color) => getDisplayText(field, color), ',');
}

export const ColorPickerConfig: FieldConfig = {
  name: FieldType.colorpickerfield,
  label: 'color-picker-field.title',
  icon: 'link',
  hasDefaultTab: true,
  width: 180,
  getIconColor: iconColor('colorpickerfield'),
  getValue: getText,
  sortValue: (_field, value) => flatList(value).map(getHex).join(',').toLowerCase(),
  // Only the first colour decides the group. Upper case puts "#3a86ff" and "#3A86FF" into the same
  // one.
  groupValue: (value) => getHex(flatList(value)[0]).toUpperCase(),
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    const colors = flatList(value);
    return matchesText(comparison, {
      isEmpty: colors.length === 0,
      // All colours are compared as one list, so their order and number matter. `isColorsEqual`
      // ignores "#", spaces and case, but not the commas.
      is: () => isColorsEqual(colors.map((color) => replaceHashTag(getHex(color))).join(', '), wanted),
      contains: () => colors.some((color) => isColorContains(color, wanted)),
    });
  },
  findValue: getText,
  shownValue: (_field, value) => joinTexts(value, (color) => textMember(color, 'name')),
  recordTitle: (field, value) =>
    joinEntries(value, (colors) =>
      colors
        .map((color) => {
          const name = textMember(color, 'name');
          const text = getDisplayText(field, color);
          // A named colour reads "Brand (#3A86FF)"; if either part is empty, the other stands
          // alone, without brackets.
          return name && text ? `${name} (${text})` : name || text;
        })
        .filter(Boolean)
        .join(' | '),
    ),
  // Several colours are merged as entries identified by their hex code; a single colour is
  // replaced by mine as a whole.
  mergeValue: (field, opened, mine, stored) =>
    allowsSeveral(field) ? mergeEntries(opened, mine, stored, keyIn('value')) : mine,
  recordTemplate: defaultValue,
  spotlightValue: (_field, conditionValue) => plainText(conditionValue),
};
