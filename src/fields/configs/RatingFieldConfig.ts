import { FieldType } from '@/model/fields/FieldType';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { gridRowWidth } from '../layoutSizes';
import { matchesNumber, toNumber } from '../numberComparisons';
import { flatList } from '../readValue';

/** 0 for a record without a rating. */
function getRating(value: unknown): number {
  return toNumber(value) || 0;
}

function getText(_field: unknown, fallback: string, value: unknown): string {
  return getRating(value) ? String(getRating(value)) : fallback;
}

export const RatingFieldConfig: FieldConfig = {
  name: FieldType.ratingfield,
  label: 'field-types.collaboration-related.rating',
  icon: 'rating',
  hasDefaultTab: true,
  width: gridRowWidth,
  migratedParams: ['include_labels', 'prefix', 'suffix'],
  getIconColor: iconColor('ratingfield'),
  getValue: getText,
  sortValue: (_field, value) => getRating(value) || -1,
  groupValue: (value) => (getRating(value) ? `-${getRating(value)}` : ''),
  filterPredicate: ({ comparison, value: wanted }, _field, value) =>
    matchesNumber(comparison, getRating(value), toNumber(wanted), !getRating(value)),
  findValue: getText,
  recordTitle: (field, value) => {
    const ratings = Array.isArray(value) ? flatList(value) : [value];
    return ratings.map((rating) => `${getRating(rating)}/${field.params?.scale ?? ''}`).join(', ');
  },
  recordTemplate: defaultValue,
};
