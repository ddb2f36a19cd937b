import type { FieldParamsModel } from './FieldModel';
import type { FieldsRegistryEntry } from './FieldsRegistryEntry';

/** The longest text that a field takes: its own limit, or that of its type. Undefined for no limit. */
export function getLongestText(
  params: FieldParamsModel,
  type: FieldsRegistryEntry | undefined,
): number | undefined {
  // Phones need a number, and other clients may have stored a text.
  return Number(params.max_length) || type?.default_max_length || undefined;
}
