import { AddressFieldKeys } from './AddressFieldKeys';
import { nestedFieldAddress } from './fieldAddress';
import type { FieldModel, FieldParamsModel } from './FieldModel';
import { FieldType } from './FieldType';
import { traitsOf } from './fieldTypes';
import { getPrefixedLabel } from './partLabels';

export function isNestedFieldByFieldStructure(field: FieldModel): boolean {
  if (field.field_type !== FieldType.lookupfield) return Boolean(traitsOf(field.field_type).hasParts);
  return Boolean(traitsOf(field.params.target_field_structure?.field_type).hasPartsInLookup);
}

/** Replaces each date range field by its two dates, labelled "Period: From" because a table can have several ranges. */
export function extractNestedDateRangeFieldsToStructures(
  fields: readonly FieldModel[],
  dateRangeFields: readonly FieldModel[],
): FieldModel[] {
  const ends = dateRangeFields.flatMap((field) =>
    (field.params.nested ?? []).map((end) => ({
      ...end,
      slug: nestedFieldAddress(field.slug, end.slug),
      label: getPrefixedLabel(field, end),
    })),
  );
  return [...fields.filter((field) => field.field_type !== FieldType.daterangefield), ...ends];
}

const coordinates: readonly string[] = [
  AddressFieldKeys.location_longitude,
  AddressFieldKeys.location_latitude,
];

export function isCoordinate(slug: string): boolean {
  return coordinates.includes(slug);
}

export function removeLocationNestedFromAddressField(field: FieldModel): FieldModel {
  const nested = (field.params.nested ?? []).filter((part) => !isCoordinate(part.slug));
  return { ...field, params: { ...field.params, nested } };
}

/** The field whose values a lookup, rollup or formula reads. Some rollups have it under a name of their own. */
export function getTargetField(field: {
  field_type: FieldType;
  params?: FieldParamsModel;
}): FieldModel | null | undefined {
  const { target_field_structure: target, rollup_field: ofRollup } = field.params ?? {};
  return target ?? (field.field_type === FieldType.rollupfield ? ofRollup : undefined);
}

/** The field from which a value comes in the end, through lookups, rollups and formulas. */
export function getInnermostField(field: FieldModel): FieldModel {
  const target = getTargetField(field);
  return target ? getInnermostField(target) : field;
}

export function defineTargetFieldType(field: FieldModel): FieldType {
  return getInnermostField(field).field_type;
}

/**
 * The field whose type and settings the values of a calculated field have; any other field itself. A sum of ratings can
 * be above their scale.
 */
export function getResultField(field: FieldModel): FieldModel {
  const target = getTargetField(field);
  if (!target) return field;
  if (field.field_type !== FieldType.rollupfield) return getValueField(target);
  return { ...target, params: { ...target.params, scale: undefined } };
}

function getValueTarget(field: FieldModel): FieldModel | undefined {
  return traitsOf(field.field_type).actsAsTarget ? field.params?.target_field_structure : undefined;
}

/** The field whose values a lookup or formula field shows; any other field itself. */
export function getValueField(field: FieldModel): FieldModel {
  const target = getValueTarget(field);
  return target ? getValueField(target) : field;
}

/** The type of the value that a lookup or formula field shows; for any other field its own type. */
export function getNestedFieldType(field: FieldModel): FieldType {
  return getValueField(field).field_type;
}

export function getNestedFieldTypeAndValue(field: FieldModel, value: unknown): [FieldType, unknown] {
  const single: unknown = Array.isArray(value) ? value[0] : value;
  const target = getValueTarget(field);
  return target ? getNestedFieldTypeAndValue(target, single) : [field.field_type, single];
}
