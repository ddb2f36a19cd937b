import { placeReordered } from '@/utils/lists';
import { extractNestedSlug, extractParentSlug, isNestedFieldBySlug } from '../fields/fieldAddress';
import type { FieldModel } from '../fields/FieldModel';
import { FieldType } from '../fields/FieldType';
import { traitsOf } from '../fields/fieldTypes';
import { isNestedFieldByFieldStructure } from '../fields/nestedFields';
import { getAllParseFields, getDisplayNestedField } from './filterFields';

// A list of fields to display is a list of slugs in display order, in which a part of a compound field has its address
// ("slug.part"). The available list has the fields that can still be added; its compound fields have only the parts
// that can still be added.

/** The slug of the record title. */
export const defaultField = 'title';
/** The auto number is the only field that can be placed before the record title. */
export const AUTO_NUMBER = 'autonumber';

/** The labels of the system fields that are never offered. */
const unavailableLabels: readonly string[] = ['Followed by', 'Deleted Date'];

/** A field by its slug, or a part of a compound field by its address; its label then includes that of the field. */
export function selectedFieldItem(fields: readonly FieldModel[], slug: string): FieldModel | undefined {
  return getAllParseFields(fields).find((field) => field.slug === slug);
}

/** A lookup can have the parts of the field that it looks up. */
function getTarget(field: FieldModel): FieldModel {
  return field.params.target_field_structure ?? field;
}

function withParts(field: FieldModel, nested: FieldModel[]): FieldModel {
  return { ...field, params: { ...field.params, nested } };
}

function getAvailableParts(field: FieldModel, visible: readonly string[]): FieldModel[] {
  const shownParts = visible
    .filter((slug) => extractParentSlug(slug) === field.slug)
    .flatMap((slug) => extractNestedSlug(slug) ?? []);
  return getDisplayNestedField(getTarget(field), shownParts) ?? [];
}

/** The available list for the given visible fields. */
export function filterStructure(structure: readonly FieldModel[], visible: readonly string[]): FieldModel[] {
  return structure.flatMap((field) => {
    const isShown = visible.includes(field.slug);
    if (unavailableLabels.includes(field.label) || field.params.hidden) return [];
    if (!isNestedFieldByFieldStructure(field)) return isShown ? [] : [field];
    const parts = getAvailableParts(field, visible);
    return isShown && parts.length === 0 ? [] : [withParts(field, parts)];
  });
}

/** The available list after the field has been added to the visible ones. */
export function performAddField(available: readonly FieldModel[], slug: string): FieldModel[] {
  if (isNestedFieldBySlug(slug)) {
    const parent = extractParentSlug(slug);
    const added = extractNestedSlug(slug);
    return available.map((field) =>
      field.slug === parent
        ? withParts(
            field,
            (field.params.nested ?? []).filter((part) => part.slug !== added),
          )
        : field,
    );
  }
  // A compound field stays for its parts.
  return available.filter(
    (field) =>
      field.slug !== slug ||
      traitsOf(field.field_type).hasParts ||
      field.field_type === FieldType.lookupfield,
  );
}

/** The available list after the field has been removed from the visible ones. */
export function performRemoveField(
  available: readonly FieldModel[],
  structure: readonly FieldModel[],
  slug: string,
): FieldModel[] {
  const parentSlug = extractParentSlug(slug);
  const parent = structure.find((field) => field.slug === parentSlug);
  const entry = available.find((field) => field.slug === parentSlug);
  const others = available.filter((field) => field.slug !== parentSlug);
  if (!isNestedFieldBySlug(slug)) {
    const returned = entry ?? (parent && withParts(parent, []));
    return returned ? [...others, returned] : others;
  }
  if (!parent) return others;
  const parts = parent.params.nested ?? getTarget(parent).params.nested ?? [];
  const removed = parts.filter((part) => part.slug === extractNestedSlug(slug));
  return [...others, withParts(parent, [...(entry?.params.nested ?? []), ...removed])];
}

/** Adds a field at the end of the visible ones. The record title comes first: it can be neither moved nor removed. */
export function showField(visible: readonly string[], slug: string): string[] {
  return slug === defaultField ? [slug, ...visible] : [...visible, slug];
}

function isAllowedOrder(visible: readonly string[]): boolean {
  const position = visible.indexOf(defaultField);
  return position <= 0 || (position === 1 && visible[0] === AUTO_NUMBER);
}

/**
 * The visible fields in another order; undefined if the record title would lose its place.
 *
 * @param reordered those that the list shows: a search may hide the others
 */
export function reorderFields(
  visible: readonly string[],
  reordered: readonly string[],
): string[] | undefined {
  const slugs = placeReordered(visible, reordered, String);
  // Where others have stored the title further down, the fields around it can still be moved.
  return isAllowedOrder(slugs) || !isAllowedOrder(visible) ? slugs : undefined;
}
