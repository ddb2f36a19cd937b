import type { FieldModel } from './FieldModel';

/** The labels of the fields that read this one, such as the due dates that learn from a status what is complete. */
export function getDependentLabels(structure: readonly FieldModel[], slug: string): string[] {
  if (!slug) return [];
  return structure
    .filter(({ params }) => [params.linked_field, params.linked_field_slug].includes(slug))
    .map(({ label }) => label);
}
