/*
 * Treats a record's comment count as text, sort key, group key and filter operand. The value text
 * and the search text share one helper, while sorting, grouping and filtering convert the raw
 * value themselves. A count of 0 is handled like a missing one.
 */
import { FieldType } from '@/model/fields/FieldType';
import { defaultValue } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { matchesNumber, toNumber } from '../numberComparisons';
import { plainText, singleValue } from '../readValue';

function getText(_field: unknown, fallback: string, value: unknown): string {
  return toNumber(value) ? plainText(singleValue(value)) : fallback;
}

export const CommentCountFieldConfig: FieldConfig = {
  name: FieldType.commentscountfield,
  label: 'field-types.commentscount.label',
  icon: 'commentscountfield',
  slug: 'commentscountfield',
  hasDefaultTab: false,
  width: 50,
  getIconColor: () => '',
  shouldShowIconTitle: () => true,
  getValue: getText,
  // Both 0 and a missing count become -1, which keeps them below a count of 1.
  sortValue: (_field, value) => toNumber(value) || -1,
  groupValue: (value) => (toNumber(value) ? `-${plainText(singleValue(value))}` : ''),
  filterPredicate: ({ comparison, value: wanted }, _field, value) => {
    // Emptiness is judged on the raw value, so 0 and null both count as having no comments.
    const hasComments = typeof value === 'number' && value > 0;
    return matchesNumber(comparison, toNumber(value), toNumber(wanted), !hasComments);
  },
  findValue: getText,
  recordTitle: () => '',
  recordTemplate: defaultValue,
};
