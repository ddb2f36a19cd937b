import { isEmptyValue } from '@/utils/isEmptyValue';

/**
 * The values of a lookup field, one per linked record: null where it is empty, a list where the record has a list.
 * Anything but a list is treated as a single empty value.
 */
export function generateLookupOldStructure(value: unknown): unknown[] {
  if (!Array.isArray(value)) return [null];
  return value.flatMap((entry: unknown) => {
    if (Array.isArray(entry) && entry.length > 0) return Array.isArray(entry[0]) ? [entry.flat()] : entry;
    return [isEmptyValue(entry) ? null : entry];
  });
}

export function generateLookupOldStructureForSort(value: unknown): unknown {
  return generateLookupOldStructure(value)[0];
}
