import { extractParentSlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { titleFields } from '@/model/records/titleFields';

/**
 * The slugs of what cards of linked records need: their titles, and the fields with these addresses. Unique fields are
 * added, because the form of a new record compares its values with those of the loaded ones.
 */
export function getFieldsToLoad(structure: readonly FieldModel[], addresses: readonly string[]): string[] {
  const uniqueSlugs = structure.filter(({ params }) => params.unique).map(({ slug }) => slug);
  return [...new Set([...titleFields, ...uniqueSlugs, ...addresses.map(extractParentSlug)])];
}
