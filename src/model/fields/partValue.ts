import { isEmpty } from '@/utils/isEmpty';
import { extractNestedSlug, extractParentSlug } from './fieldAddress';
import type { FieldModel } from './FieldModel';
import { FieldType } from './FieldType';
import { getResultField } from './nestedFields';

export function getPart(holder: unknown, address: string): unknown {
  if (typeof holder !== 'object' || holder === null) return undefined;
  return (holder as Record<string, unknown>)[extractNestedSlug(address) ?? ''];
}

/** The name, address or period whose part is used. A lookup has several: the first one with this part. */
export function findPartHolder(compound: unknown, address: string): unknown {
  if (!Array.isArray(compound)) return compound;
  const elements: unknown[] = compound.flat();
  return elements.find((element) => !isEmpty(getPart(element, address))) ?? elements[0];
}

/** Returns a function that reads a stored part as cells show it: the title of a name is stored as a choice. */
export function createPartReader(
  address: string,
  structure: readonly FieldModel[],
): (stored: unknown) => unknown {
  const parent = structure.find(({ slug }) => slug === extractParentSlug(address));
  const holders = parent ? [parent, getResultField(parent)] : [];
  const isTitle =
    extractNestedSlug(address) === 'title' &&
    holders.some(({ field_type }) => field_type === FieldType.fullnamefield);
  if (!isTitle) return (stored) => stored;
  const choices = holders.flatMap(({ params }) => params.choices ?? []);
  return (stored) => stored && (choices.find(({ value }) => value === stored)?.label ?? '');
}
