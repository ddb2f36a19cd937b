import { FieldType } from '@/model/fields/FieldType';

/**
 * Calls `producer` only for a valid date or time. In histories and previews "-" means an empty value.
 * Nothing in this app uses it: see "Agreed names" in docs/architecture.md.
 */
export function sanitizeDateTimeValue<T>(
  fieldType: FieldType,
  value: unknown,
  producer: () => T,
): T | undefined {
  const isUsable = typeof value === 'string' && !value.startsWith('-');
  if (fieldType === FieldType.datefield && !isUsable) return undefined;
  if (fieldType === FieldType.timefield && (!isUsable || !value)) return undefined;
  return producer();
}
