import type { FieldConfig } from '@/fields/FieldConfig';
import type { FieldEdit } from '@/model/fields/FieldEdit';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldsRegistry } from '@/model/fields/FieldsRegistryEntry';
import type { FieldTypeRecord } from '@/model/fields/FieldTypeRecord';
import type { FieldFormParams } from '@/model/fields/newField';
import { getChanges } from '@/utils/getChanges';
import { editField } from '../editField';
import { convertField, convertValues } from './convertField';

/**
 * Gives the field in the sheet another type. It always starts from the stored field and applies what the member has
 * typed since, so that a wrong turn loses nothing.
 *
 * @param edits what the member has done under each type so far
 * @returns `opened` itself when that leaves the field as it was
 */
export function changeType(
  opened: FieldTypeRecord,
  config: FieldConfig,
  edits: readonly FieldEdit[],
  registry: FieldsRegistry,
  linkedApplication?: string,
): FieldTypeRecord {
  const { name, label, params = {}, slug = '' } = opened;
  const field: FieldModel = { slug, label, field_type: name, params };
  const registryParams = registry[config.name]?.params;
  const converted =
    config.name === name
      ? field
      : convertField({ ...params, label }, name, config, registryParams, linkedApplication);
  const edited = edits.reduce((changed, edit) => editField(changed, edit, registry), converted);
  return edited === field ? opened : { ...config, label: edited.label, params: edited.params, slug };
}

/**
 * The same for a field that is not stored yet: it starts afresh, with what the member has typed.
 *
 * @param edits their values are only what was typed; an untouched name is empty
 */
export function changeNewType(
  config: FieldConfig,
  edits: readonly FieldEdit[],
  registry: FieldsRegistry,
): FieldTypeRecord {
  const typed = edits.flatMap(({ edited, values: { label, ...settings } }) => {
    const convert = (params?: FieldFormParams) =>
      convertValues({ ...params, label }, edited.name, config, registry[config.name]?.params);
    // What this type cannot have is converted to its standard, which nobody has typed.
    const kept =
      edited.name === config.name
        ? settings
        : getChanges(convert(edited.params), convert({ ...edited.params, ...settings }));
    return Object.entries(kept).filter(([name]) => name in settings);
  });
  const label = edits.findLast(({ values }) => values.label)?.values.label;
  if (!label && typed.length === 0) return config;
  return { ...config, label: label ?? config.label, params: Object.fromEntries(typed) };
}
