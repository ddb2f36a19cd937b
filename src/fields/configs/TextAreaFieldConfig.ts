/*
 * Handles texts of several lines. Sorting and grouping are taken from TextFieldConfig, but
 * conflicting edits are merged with mergeTexts, and record titles are put on one line.
 */
import { FieldType } from '@/model/fields/FieldType';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { mergeTexts } from '../mergeTexts';
import { joinTexts, plainText, singleValue } from '../readValue';
import { matchesOneText } from '../textComparisons';
import { TextFieldConfig } from './TextFieldConfig';

/**
 * An empty text gives the fallback as well, unlike getText of the one-line field, which replaces
 * only a missing value.
 */
function getText(_field: unknown, fallback: string, value: unknown): string {
  return plainText(value) || fallback;
}

export const TextAreaFieldConfig: FieldConfig = {
  name: FieldType.textareafield,
  label: 'field-types.textArea.label',
  icon: 'textarea',
  params: { unique: false, max_length: undefined, default_value: '', help_doc: null },
  hasDefaultTab: true,
  width: gridRowWidth,
  getIconColor: iconColor('textareafield'),
  getValue: getText,
  sortValue: TextFieldConfig.sortValue,
  groupValue: TextFieldConfig.groupValue,
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    const text = singleValue(value);
    // A missing text is passed on as undefined, so that it stays distinct from an empty one.
    return matchesOneText(comparison, text == null ? undefined : plainText(text), wanted);
  },
  findValue: getText,
  // "\r\n" must stand first in the pattern: such a line break then becomes one space instead of
  // two.
  recordTitle: (_field, value) => joinTexts(value, (item) => plainText(item).replaceAll(/\r\n|\r|\n/g, ' ')),
  mergeValue: (_field, ...values) => mergeTexts(...values),
  recordTemplate: defaultValue,
};
