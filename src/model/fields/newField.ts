import { randomUUID } from '@/platform/randomUUID';
import { isArray } from '@/utils/lists';
import { trimTyped } from '@/utils/typedTexts';
import type { ChoiceModel } from './ChoiceModel';
import type { FieldModel, FieldParamsModel } from './FieldModel';
import { FieldType } from './FieldType';
import { isLabelFree } from './isLabelFree';
import { createNoStatus, trimLabels } from './newChoice';
import { UserFieldEntriesAllowed } from './UserFieldEntriesAllowed';

/** The part of a type's configuration that is copied to the field. */
interface TypeIdentity {
  name: FieldType;
  icon: string;
}

/** The field sheet's form keeps numbers as strings while they are edited. */
export type FieldFormParams = Omit<FieldParamsModel, 'max_length'> & { max_length?: number | string | null };

export function generateSlug(): string {
  return `s${randomUUID().replaceAll('-', '').slice(0, 9)}`;
}

/**
 * A unique label: the base label itself, or followed by the lowest free number or, with `useHighest`, by the highest
 * used number plus one.
 */
export function generateAppFieldLabel(
  baseLabel: string,
  fields: Pick<FieldModel, 'label'>[],
  fieldType?: FieldType,
  useHighest = false,
): string {
  const labels = fields.map((field) => trimTyped(field.label));
  if (fieldType === FieldType.autonumberfield || isLabelFree(baseLabel, fields)) return baseLabel;

  const numbers = labels
    .filter(
      (label) =>
        label.toLowerCase().startsWith(baseLabel.toLowerCase()) &&
        /^ ?\d+$/.test(label.slice(baseLabel.length)),
    )
    .map((label) => Number(label.slice(baseLabel.length)));

  if (useHighest) return `${baseLabel} ${Math.max(0, ...numbers) + 1}`;
  const used = new Set(numbers);
  let free = 1;
  while (used.has(free)) free += 1;
  return `${baseLabel} ${free}`;
}

function mergeParams(
  registryParams: FieldParamsModel | undefined,
  formParams: FieldFormParams,
): FieldParamsModel {
  const maxLength = formParams.max_length;
  const params: FieldParamsModel = { ...registryParams, ...formParams, max_length: Number(maxLength) };
  if (maxLength === undefined || maxLength === null || maxLength === '') delete params.max_length;
  if (params.choices) params.choices = trimLabels(params.choices);
  return params;
}

const withoutBlanks = (value: unknown) => (isArray(value) ? value : [value]).filter(Boolean);
/** A number may still end with the point before decimals that were never typed. */
const asNumber = (value: unknown) => (typeof value === 'string' ? value.replace(/\.$/, '') : value);

const withoutLastBlanks = (value: unknown) => (typeof value === 'string' ? value.trimEnd() : value);

function withoutRemovedChoices(value: unknown, { choices }: FieldParamsModel): unknown[] {
  const offered = new Set<unknown>(choices?.map((choice) => choice.value));
  return isArray(value) ? value.filter((chosen) => offered.has(chosen)) : [];
}

/** How the form's default value is stored, and adapted to settings that were changed after it. */
const defaultValues: { [type in FieldType]?: (value: unknown, params: FieldParamsModel) => unknown } = {
  textfield: withoutLastBlanks,
  textareafield: withoutLastBlanks,
  emailfield: withoutBlanks,
  linkfield: withoutBlanks,
  numberfield: asNumber,
  percentfield: asNumber,
  currencyfield: asNumber,
  numbersliderfield(value, { min_value: min, max_value: max }) {
    const number = asNumber(value);
    if (number === '' || number == null) return number;
    if (Number(number) < (min ?? -Infinity)) return String(min);
    return Number(number) > (max ?? Infinity) ? String(max) : number;
  },
  ratingfield: (value, { scale }) => (scale && Number(value) > scale ? scale : value),
  daterangefield(value) {
    const emptyEnd = { date: null, include_time: false };
    return value || { from_date: { ...emptyEnd }, to_date: { ...emptyEnd } };
  },
  statusfield(value, { choices = [] }) {
    const status = value as ChoiceModel | null | undefined;
    if (!status?.value) return value;
    return choices.find((choice) => choice.value === status.value) ?? createNoStatus();
  },
  singleselectfield: (value, { choices = [] }) =>
    choices.some((choice) => choice.value === value) ? value : '',
  multipleselectfield: withoutRemovedChoices,
  tagsfield: withoutRemovedChoices,
};

/** The default value of the field, ready for saving. */
export function getDefaultValue(fieldType: FieldType, params: FieldParamsModel): unknown {
  const { default_value: typed, entries_allowed: entriesAllowed } = params;
  const value = defaultValues[fieldType] ? defaultValues[fieldType](typed, params) : typed;
  const isSingle = entriesAllowed === UserFieldEntriesAllowed.single;
  return isSingle && isArray(value) ? value.slice(0, 1) : value;
}

export function generateAppField(
  config: TypeIdentity,
  label: string,
  registryParams: FieldParamsModel | undefined,
  formParams: FieldFormParams,
): FieldModel {
  const params = mergeParams(registryParams, formParams);
  return {
    slug: generateSlug(),
    label,
    field_type: config.name,
    icon: config.icon,
    is_new: true,
    params: { ...params, default_value: getDefaultValue(config.name, params) },
  };
}

/** Returns an existing field with a new type or new settings. */
export function migrateAppField(
  label: string,
  slug: string,
  registryEntry: { params?: FieldParamsModel } | undefined,
  config: TypeIdentity,
  formParams: FieldFormParams,
): FieldModel {
  const params = mergeParams(registryEntry?.params, formParams);
  // A stored field without a default value stays as it is.
  if (params.default_value != null) params.default_value = getDefaultValue(config.name, params);
  return { slug, label, field_type: config.name, icon: config.icon, params };
}
