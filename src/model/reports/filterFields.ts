/*
 * Turns the fields of an application into what pickers, filters and cells work with: lists,
 * dictionaries keyed by slug or address, and values read from a record. A compound field keeps its
 * parts in params.nested, and a part is reached through its address, such as
 * "address.location_city". The list builders join the slugs of field and part into that address;
 * findFieldByAddress and getFieldValue split it again. The functions here keep no state between
 * calls.
 */
import { createDictionary } from '@/utils/lookUp';
import {
  extractNestedSlug,
  extractParentSlug,
  isNestedFieldBySlug,
  nestedFieldAddress,
} from '../fields/fieldAddress';
import type { FieldModel } from '../fields/FieldModel';
import { FieldType } from '../fields/FieldType';
import { traitsOf } from '../fields/fieldTypes';
import { getSetting } from '../fields/missingSettings';
import { isCoordinate, removeLocationNestedFromAddressField } from '../fields/nestedFields';
import { getPartLabel, getPrefixedLabel } from '../fields/partLabels';
import { createPartReader, findPartHolder, getPart } from '../fields/partValue';
import { ViewControlType } from './ViewControlType';

/** System fields that are never offered in a field picker. */
export const hiddenFields: readonly string[] = ['followed_by', 'deleted_date'];

/**
 * A field's type can be a string outside the enum, so isFieldAvailable checks membership at run
 * time and refuses a type that is absent here.
 */
const knownTypes = new Set<string>(Object.values(FieldType));

/** Whether a field can be chosen for filtering, sorting, grouping or highlighting. */
export function isFieldAvailable(field: FieldModel, viewControl: ViewControlType): boolean {
  switch (field.field_type) {
    case FieldType.lookupfield:
    case FieldType.rollupfield:
      return Boolean(field.params?.valid);
    case FieldType.countfield:
      return Boolean(field.params?.target_application);
    default: {
      const { cannotBeInRules, cannotGroup } = traitsOf(field.field_type);
      // cannotGroup counts for the Group control alone, so such a type can still be offered by
      // other controls; cannotBeInRules refuses it for every control.
      const isRefused = cannotBeInRules || (cannotGroup && viewControl === ViewControlType.Group);
      return knownTypes.has(field.field_type) && !isRefused;
    }
  }
}

export function findDateRangeFields(structure: readonly FieldModel[]): FieldModel[] {
  return structure.filter((field) => field.field_type === FieldType.daterangefield);
}

function extractNestedDateRangeFields(field: FieldModel, icon?: string): FieldModel[] {
  // Each end gets its address as slug, so from_date of range becomes "range.from_date" and can
  // stand in a list beside other fields. The icon is written after the spread and replaces the
  // part's own, even when it is undefined.
  return (field.params.nested ?? []).map((part) => ({
    ...part,
    slug: nestedFieldAddress(field.slug, part.slug),
    label: getPrefixedLabel(field, part),
    icon,
  }));
}

/** The fields that can be filtered, sorted by label; the ends of a date range keep their order. */
export function prepareFilterFieldsStructure(structure: readonly FieldModel[]): FieldModel[] {
  // The copy is needed because sort reorders in place. Sorting comes before the expansion, so the
  // ends of a range stay in the order of params.nested, whatever their labels.
  return [...structure]
    .sort((a, b) => (a.label < b.label ? -1 : Number(a.label > b.label)))
    .flatMap((field) => {
      if (field.field_type === FieldType.daterangefield) return extractNestedDateRangeFields(field);
      if (field.field_type === FieldType.addressfield) return [removeLocationNestedFromAddressField(field)];
      // A lookup has a type of its own, so the type of what it shows is read from its target; the
      // ends themselves come from the lookup's own params.nested.
      const isDateRangeLookup =
        field.field_type === FieldType.lookupfield &&
        field.params.target_field_structure?.field_type === FieldType.daterangefield;
      return isDateRangeLookup ? extractNestedDateRangeFields(field, 'lookup') : [field];
    });
}

/** The parts of a compound field, keyed by their address ("slug.part"). */
function reduceNestedFieldsDictionary(field: FieldModel, prefix = true): Record<string, FieldModel> {
  // The part keeps its short slug and only the key holds the address, unlike in
  // reduceNestedFieldsList, where the slug itself is the address.
  return Object.fromEntries(
    (field.params?.nested ?? []).map((part) => [
      nestedFieldAddress(field.slug, part.slug),
      {
        ...part,
        params: part.params ?? {},
        label: prefix ? getPrefixedLabel(field, part) : getPartLabel(part),
      },
    ]),
  );
}

export function getFieldsWithNestedFieldsDictionary(
  structure: readonly FieldModel[],
  prefix = true,
): Record<string, FieldModel> {
  const dictionary = createDictionary<FieldModel>();
  for (const field of structure) {
    if (hiddenFields.includes(field.slug)) continue;
    dictionary[field.slug] = field;
    Object.assign(dictionary, reduceNestedFieldsDictionary(field, prefix));
  }
  return dictionary;
}

function reduceNestedFieldsList(field: FieldModel): FieldModel[] {
  return (field.params?.nested ?? []).map((part) => ({
    ...part,
    params: part.params ?? {},
    slug: nestedFieldAddress(field.slug, part.slug),
    label: getPrefixedLabel(field, part),
  }));
}

/** All fields, each followed by its parts. */
export function getAllParseFields(structure: readonly FieldModel[]): FieldModel[] {
  return structure
    .filter((field) => !hiddenFields.includes(field.slug))
    .flatMap((field) => [field, ...reduceNestedFieldsList(field)]);
}

function getViewAddressNestedFields(
  field: FieldModel,
  omitted: readonly string[] = [],
): FieldModel[] | undefined {
  return field.params.nested?.filter((part) => !isCoordinate(part.slug) && !omitted.includes(part.slug));
}

/** The social networks enabled in the field's settings. */
function getViewSocialNestedFields(
  field: FieldModel,
  omitted: readonly string[] = [],
): FieldModel[] | undefined {
  // Choices and parts are matched by label, not by slug. Without choices the set is empty and no
  // network is listed.
  const offered = new Set(field.params.choices?.map((choice) => choice.label));
  return field.params.nested?.filter((part) => offered.has(part.label) && !omitted.includes(part.slug));
}

function getViewFullNameNestedFields(
  field: FieldModel,
  omitted: readonly string[] = [],
): FieldModel[] | undefined {
  // display_fields decides which parts are shown, but their order stays that of params.nested.
  const shown = getSetting('fullnamefield', field.params, 'display_fields');
  return field.params.nested?.filter((part) => shown.includes(part.slug) && !omitted.includes(part.slug));
}

/** The parts of a compound field that are listed in a picker. */
export function getDisplayNestedField(
  field: FieldModel,
  omitted: readonly string[] = [],
): FieldModel[] | undefined {
  switch (field.field_type) {
    case FieldType.addressfield:
      return getViewAddressNestedFields(field, omitted);
    case FieldType.socialnetworkfield:
      return getViewSocialNestedFields(field, omitted);
    case FieldType.fullnamefield:
      return getViewFullNameNestedFields(field, omitted);
    default:
      // omitted has no effect on the other types.
      return field.params.nested;
  }
}

/** Finds a field by its slug, or a part of a compound field by its address ("slug.part"). */
export function findFieldByAddress(slug: string, structure: readonly FieldModel[]): FieldModel | undefined {
  const parent = structure.find((field) => field.slug === extractParentSlug(slug));
  if (!isNestedFieldBySlug(slug)) return parent;
  const nestedSlug = extractNestedSlug(slug);
  // The part comes back with its short slug; an unknown field or part gives undefined.
  return parent?.params?.nested?.find((part) => part.slug === nestedSlug);
}

/** A record's value for a field or for a part of a compound field, as cells show it. */
export function getFieldValue(
  slug: string,
  structure: readonly FieldModel[],
  record: Readonly<Record<string, unknown>>,
): unknown {
  if (!isNestedFieldBySlug(slug)) return record[slug];
  // The value may be an object, a list from a lookup or a list of lists, so the holder of the part
  // is found first: [[], [{ from_date: 'May' }]] leads to 'May'.
  const holder = findPartHolder(record[extractParentSlug(slug)], slug);
  return createPartReader(slug, structure)(getPart(holder, slug));
}
