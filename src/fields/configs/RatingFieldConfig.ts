/*
 * Produces texts, keys and comparisons for a rating, which getRating derives from the stored value
 * together with the field's params. A rating of 0 is handled as no rating in text, sorting,
 * grouping and filtering, but record titles do write it out.
 */
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { getValueField } from '@/model/fields/nestedFields';
import { defaultValue, iconColor } from '../configParts';
import type { FieldConfig } from '../FieldConfig';
import { getRating } from '../getRating';
import { gridRowWidth } from '../layoutSizes';
import { matchesNumber, toNumber } from '../numberComparisons';
import { flatList } from '../readValue';

function getText(field: FieldModel, fallback: string, value: unknown): string {
  return String(getRating(value, field.params) || fallback);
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
  // The field may arrive as something other than an object, in which case empty params are used.
  // No rating becomes -1 and sorts below the positive ones.
  sortValue: (field, value) => getRating(value, typeof field === 'object' ? field.params : {}) || -1,
  groupValue: (value, { params }) => (getRating(value) ? `-${getRating(value, params)}` : ''),
  filterPredicate({ comparison, value: wanted }, field, value) {
    // The params come from the field that getValueField returns, which need not be the one passed
    // in.
    const rating = getRating(value, getValueField(field).params);
    // The last argument marks a rating of 0 as empty.
    return matchesNumber(comparison, rating, toNumber(wanted), !rating);
  },
  findValue: getText,
  // Each rating is written against the scale: 3 on a scale of 5 gives "3/5", and without a scale
  // "3/". A single value is wrapped so both cases share the mapping.
  recordTitle: (field, value) => {
    const ratings = Array.isArray(value) ? flatList(value) : [value];
    return ratings
      .map((rating) => `${getRating(rating, field.params)}/${field.params?.scale ?? ''}`)
      .join(', ');
  },
  recordTemplate: defaultValue,
};
