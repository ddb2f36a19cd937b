import type { FieldModel } from '@/model/fields/FieldModel';
import { getFieldsWithNestedFieldsDictionary } from '@/model/reports/filterFields';
import { filterMap } from '@/utils/lists';

/** The fields with these slugs, including nested ones. Omits the title, which every card shows anyway. */
export function getCardFields(
  slugs: readonly string[] | undefined,
  structure: readonly FieldModel[] | undefined,
): FieldModel[] {
  if (!slugs?.length || !structure) return [];
  const fields = getFieldsWithNestedFieldsDictionary(structure);
  // A part has only its own slug there, but its value is found by its whole address.
  return filterMap(slugs, (slug) => slug !== 'title' && fields[slug] && { ...fields[slug], slug });
}
