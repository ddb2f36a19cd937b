import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import { getResultField } from '@/model/fields/nestedFields';

const isNumber = (field: FieldModel) => traitsOf(getResultField(field).field_type).order === 'number';

/**
 * Makes the key of a collapsed group comparable. It has the texts of a record, and in the same group of numbers, another
 * record may have "12.50" in place of "12.5".
 *
 * @param levels the grouping fields from the outermost one to that of the group
 */
export function toComparableKey(key: string, levels: readonly FieldModel[]): string {
  const titles = key.toLowerCase().split('|');
  // A title can contain the separator itself.
  if (titles.length !== levels.length) return key.toLowerCase();
  return titles
    .map((title, level) =>
      isNumber(levels[level]!)
        ? title.replace(/\.(\d*?)0*(?=\D*$)/, (_, digits) => (digits ? `.${digits}` : ''))
        : title,
    )
    .join('|');
}
