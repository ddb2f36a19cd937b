import { FieldType } from '@/model/fields/FieldType';

/** Asks for a text only when there is a date or time to write; "-" stands for an empty one in histories and previews. */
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
