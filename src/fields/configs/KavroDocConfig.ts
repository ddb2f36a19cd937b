/*
 * Presents a rich text document through two of its members: the plain value is made from the full
 * html, while sorting, filtering and the shown value rely on the shorter preview. Documents take
 * no part in search texts or record titles, which are empty.
 */
import { FieldType } from '@/model/fields/FieldType';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { htmlToText } from '@/utils/htmlToText';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { mergeDocuments } from '../mergeTexts';
import { singleValue, textMember } from '../readValue';
import { matchesEmptiness } from '../textComparisons';

/** The empty document. */
export const DEFAULT_VALUE: KavroDocValue = { data: {}, html: '' };

/**
 * Markup is stripped, and the fallback is not used for an empty document.
 */
function getText(_field: unknown, _fallback: string, value: unknown): string {
  return htmlToText(textMember(singleValue(value), 'html'));
}

function getPreview(value: unknown): string {
  return textMember(singleValue(value), 'preview');
}

export const KavroDocConfig: FieldConfig = {
  name: FieldType.kavrodocfield,
  label: 'field-types.basic.kavro-doc',
  icon: 'kavrodoc',
  hasDefaultTab: true,
  width: gridRowWidth,
  getIconColor: iconColor('kavrodocfield'),
  getValue: getText,
  getStringValue: getText,
  sortValue: (_field, value) => getPreview(value),
  // Every document falls into the same empty group.
  groupValue: () => '',
  // Emptiness follows the preview, so a document with html but no preview counts as empty.
  filterPredicate: ({ comparison }, _field, value) => matchesEmptiness(comparison, !getPreview(value)),
  findValue: () => '',
  shownValue: (_field, value) => htmlToText(getPreview(value)),
  recordTitle: () => '',
  // The field is dropped, because merging depends on the documents alone.
  mergeValue: (_field, ...values) => mergeDocuments(...values),
  recordTemplate: defaultValue,
};
