import { getChoice } from '@/fields/choices';
import { memberOf } from '@/fields/readValue';
import { extractNestedSlug, extractParentSlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { getResultField } from '@/model/fields/nestedFields';
import { isEmpty } from '@/utils/isEmpty';

/** The name, address or period whose part is used. A lookup has several: the first one with this part. */
export function findPartHolder(compound: unknown, address: string): unknown {
  if (!Array.isArray(compound)) return compound;
  const part = extractNestedSlug(address) ?? '';
  const elements: unknown[] = compound.flat();
  return elements.find((element) => !isEmpty(memberOf(element, part))) ?? elements[0];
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
  return (stored) =>
    stored && (holders.map((holder) => getChoice(holder, stored)?.label).find(Boolean) ?? '');
}
