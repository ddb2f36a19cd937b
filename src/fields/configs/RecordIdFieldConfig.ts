/*
 * Treats a record's id as plain text for editing, sorting, grouping and search. The prefix and
 * suffix from the field's params are added by getRecordIdFormat for the shown value only, so
 * filters and sort keys work on the bare id. Adding such a field triggers a reload of the
 * application's records.
 */
import { FieldType } from '@/model/fields/FieldType';
import { includeEquivalent } from '@/utils/includeEquivalent';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { joinTexts, plainText, singleValue } from '../readValue';
import { reloadRecords } from '../reloadRecords';
import { matchesText } from '../textComparisons';

function getText(_field: unknown, fallback: string, value: unknown): string {
  return plainText(value) || fallback;
}

interface RecordIdParts {
  prefix?: string | null;
  recordId?: string;
  suffix?: string | null;
  isIncludeLabels?: boolean;
}

/**
 * Labels are added only when isIncludeLabels is set; otherwise prefix and suffix are ignored. The
 * two spaces stay even if a label is missing: prefix "INV", id "7" and no suffix give "INV 7 "
 * with a trailing space.
 */
export function getRecordIdFormat({
  prefix,
  recordId = '',
  suffix,
  isIncludeLabels = false,
}: RecordIdParts): string {
  return isIncludeLabels ? `${prefix ?? ''} ${recordId} ${suffix ?? ''}` : recordId;
}

export const RecordIdFieldConfig: FieldConfig = {
  name: FieldType.recordidfield,
  label: 'field-types.recordId.label',
  icon: 'text',
  params: {
    unique: false,
    required: false,
    max_length: undefined,
    default_value: '',
    help_doc: null,
    edit_values: false,
  },
  hasDefaultTab: false,
  width: gridRowWidth,
  getIconColor: iconColor('recordidfield'),
  getValue: getText,
  // The key is text, not a number, so "10" comes before "9" in a plain string comparison.
  sortValue: (_field, value) => plainText(value),
  groupValue: plainText,
  // The value is reduced to a single one first. Equality is an exact match of the texts, while
  // contains leaves the matching to includeEquivalent.
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    const id = plainText(singleValue(value));
    const wantedText = plainText(wanted);
    return matchesText(comparison, {
      is: () => id === wantedText,
      contains: () => includeEquivalent(id, wantedText),
    });
  },
  findValue: getText,
  shownValue: ({ params }, value) =>
    getRecordIdFormat({
      prefix: params?.prefix,
      recordId: plainText(value),
      suffix: params?.suffix,
      isIncludeLabels: params?.include_labels,
    }),
  recordTitle: (_field, value) => joinTexts(value, plainText),
  recordTemplate: defaultValue,
  onFieldAdded: (_fieldStore, _solutionStore, _solutionId, applicationId) => reloadRecords(applicationId),
};
