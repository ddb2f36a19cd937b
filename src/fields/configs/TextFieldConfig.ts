/*
 * Handles plain texts by turning whatever is stored into a string with plainText. A value can also
 * be a list, which filters compare as one text and record titles separate with commas.
 * TextAreaFieldConfig borrows the sorting and grouping.
 */
import { FieldType } from '@/model/fields/FieldType';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { asList, plainText } from '../readValue';
import { matchesOneText } from '../textComparisons';

function getText(_field: unknown, fallback: string, value: unknown): string {
  // Only a missing value gives the fallback and an empty text stays empty, whereas findValue
  // replaces both.
  return value == null ? fallback : plainText(value);
}

/** Also used for all types without a configuration of their own. */
export const TextFieldConfig: FieldConfig = {
  name: FieldType.textfield,
  label: 'field-types.text.label',
  icon: 'text',
  params: { unique: false, required: false, max_length: undefined, default_value: '', help_doc: null },
  hasDefaultTab: true,
  width: gridRowWidth,
  getIconColor: iconColor('textfield'),
  getValue: getText,
  getStringValue: getText,
  sortValue: (_field, value) => plainText(value),
  groupValue: plainText,
  // The items are joined without a separator: "ab" and "cd" are compared as "abcd".
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesOneText(comparison, asList(value).map(plainText).join(''), wanted),
  findValue: (_field, fallback, value) => plainText(value) || fallback,
  // Empty items are dropped, or the title would have stray commas.
  recordTitle: (_field, value) => asList(value).map(plainText).filter(Boolean).join(', '),
  recordTemplate: defaultValue,
};
