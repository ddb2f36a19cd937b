import { isEmpty } from '@/utils/isEmpty';

/**
 * The values that a lookup found, one after the other: null for a linked record without one, a list
 * for a linked record that holds a list. A value that is no list counts as one without a value.
 */
export function generateLookupOldStructure(value: unknown): unknown[] {
  if (!Array.isArray(value)) return [null];
  return value.flatMap((entry: unknown) => {
    if (Array.isArray(entry) && entry.length > 0) return Array.isArray(entry[0]) ? [entry.flat()] : entry;
    // 0 and "no" are values all the same.
    const isMissing = isEmpty(entry) && typeof entry !== 'number' && typeof entry !== 'boolean';
    return [isMissing ? null : entry];
  });
}

export function generateLookupOldStructureForSort(value: unknown): unknown {
  return generateLookupOldStructure(value)[0];
}
