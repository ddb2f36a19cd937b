import { isEmpty } from '@/utils/isEmpty';

/**
 * The values of a lookup field, one per linked record: null where it is empty, a list where the record has a list.
 * Anything but a list is treated as a single empty value.
 */
export function generateLookupOldStructure(value: unknown): unknown[] {
  if (!Array.isArray(value)) return [null];
  return value.flatMap((entry: unknown) => {
    if (Array.isArray(entry) && entry.length > 0) return Array.isArray(entry[0]) ? [entry.flat()] : entry;
    // 0 and false are not empty.
    const isMissing = isEmpty(entry) && typeof entry !== 'number' && typeof entry !== 'boolean';
    return [isMissing ? null : entry];
  });
}

export function generateLookupOldStructureForSort(value: unknown): unknown {
  return generateLookupOldStructure(value)[0];
}
