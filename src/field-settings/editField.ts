import { Config } from '@/fields/Config';
import type { FieldEdit } from '@/model/fields/FieldEdit';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldsRegistry } from '@/model/fields/FieldsRegistryEntry';
import type { FieldType } from '@/model/fields/FieldType';
import { migrateAppField } from '@/model/fields/newField';
import { getChanges } from '@/utils/getChanges';
import type { FieldFormValues } from './generateField';
import { mergeFieldChanges } from './mergeFieldChanges';
import { convertField } from './type-picker/convertField';

/**
 * Applies the edit to the field as others have stored it meanwhile. If they have given it another type, it keeps that
 * type, and of this member's settings those that it has too.
 */
export function editField(
  stored: FieldModel,
  { opened, edited, values, standards }: FieldEdit,
  registry: FieldsRegistry,
): FieldModel {
  const hasNewType = edited.name !== opened.name;
  const config = Config(hasNewType ? edited.name : stored.field_type);
  const registryEntry = registry[config.name];
  const label = values.label === opened.label ? values.label : values.label.trim();

  const toType = (type: FieldType, version: FieldFormValues): FieldFormValues => {
    if (type === config.name) return version;
    const { params } = convertField(version, type, config, registryEntry?.params);
    return { ...params, required: version.required ?? params.required, label: version.label };
  };
  const versions = {
    opened: toType(opened.name, { ...opened.params, label: opened.label }),
    mine: toType(edited.name, { ...edited.params, ...values, label }),
    stored: toType(stored.field_type, { ...stored.params, label: stored.label }),
  };
  const changed = mergeFieldChanges(config.name, versions, standards);
  if (!changed && config.name === stored.field_type) return stored;
  const { label: savedLabel, ...params } = changed ?? versions.stored;
  return migrateAppField(savedLabel, stored.slug, registryEntry, config, params);
}

/** Whether this member has changed settings that the saved field cannot have, because others have given it another type. */
export function hasDroppedSettings(
  saved: FieldModel,
  { opened, edited, values, standards }: FieldEdit,
): boolean {
  if (saved.field_type === edited.name) return false;
  const { label: _label, ...settings } = values;
  const params: Record<string, unknown> = saved.params;
  const changed = getChanges<typeof params>({ ...standards, ...opened.params }, settings);
  return Object.entries(changed).some(([name, value]) => Boolean(value) && (params[name] ?? null) === null);
}
