import { Config } from '@/fields/Config';
import type { FieldEdit } from '@/model/fields/FieldEdit';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import type { FieldsRegistry } from '@/model/fields/FieldsRegistryEntry';
import type { FieldType } from '@/model/fields/FieldType';
import { type FieldFormParams, migrateAppField } from '@/model/fields/newField';
import { getChanges } from '@/utils/getChanges';
import { isEmptyValue } from '@/utils/isEmptyValue';
import { trimTyped } from '@/utils/typedTexts';
import type { FieldFormValues } from './generateField';
import { mergeFieldChanges } from './mergeFieldChanges';
import { convertValues } from './type-picker/convertField';

/**
 * Applies the edit to the field as others have stored it meanwhile: everything else stays exactly as it is. If they have
 * given it another type, it keeps that type, and of this member's settings those that it has too.
 */
export function editField(
  stored: FieldModel,
  { opened, edited, values, standards }: FieldEdit,
  registry: FieldsRegistry,
): FieldModel {
  const hasNewType = edited.name !== opened.name;
  const config = Config(hasNewType ? edited.name : stored.field_type);
  const registryEntry = registry[config.name];
  const label = values.label === opened.label ? values.label : trimTyped(values.label);

  const toType = (type: FieldType, version: FieldFormValues) =>
    convertValues(version, type, config, registryEntry?.params);
  const versions = {
    opened: toType(opened.name, { ...opened.params, label: opened.label }),
    mine: toType(edited.name, { ...edited.params, ...values, label }),
    stored: toType(stored.field_type, { ...stored.params, label: stored.label }),
  };
  const changed = mergeFieldChanges(config.name, versions, withoutOffers(standards, versions));
  if (!changed && config.name === stored.field_type) return stored;
  const { label: savedLabel, ...params } = changed ?? versions.stored;
  if (hasNewType) {
    const shown = changed && getUnset(versions);
    return migrateAppField(savedLabel, stored.slug, registryEntry, config, { ...shown, ...params });
  }
  const shape = (settings: FieldFormParams) =>
    migrateAppField(savedLabel, stored.slug, undefined, config, settings).params;
  return {
    ...stored,
    label: savedLabel,
    params: applyChanges(stored.params, shape(stored.params), shape(params)),
  };
}

/** What the sheet of a new type shows for settings that the field does not have yet. */
function getUnset({ opened, mine, stored }: Record<'opened' | 'mine' | 'stored', FieldFormValues>) {
  return Object.fromEntries(Object.entries(mine).filter(([name]) => !(name in opened) && !(name in stored)));
}

/** The settings whose inputs the sheet shows only while another one is on. */
const getOffers = ({ include_labels: hasLabels, display_fields: parts }: FieldParamsModel) => [
  ...(hasLabels ? ['prefix', 'suffix', 'rating_lowest', 'rating_highest'] : []),
  ...(parts?.includes('title') ? ['choices'] : []),
];

/** Whoever turns such a switch on takes what it offers. What the sheet shows by itself is no change. */
function withoutOffers(
  standards: FieldEdit['standards'] = {},
  { opened, mine }: Record<'opened' | 'mine', FieldFormValues>,
): FieldEdit['standards'] {
  const before = getOffers({ ...standards, ...opened } as FieldParamsModel);
  const taken = getOffers(mine as FieldParamsModel).filter((name) => !before.includes(name));
  return Object.fromEntries(Object.entries(standards).filter(([name]) => !taken.includes(name)));
}

/** What saving would adapt in the stored settings by itself is no change of this member. */
function applyChanges(stored: FieldParamsModel, before: FieldParamsModel, after: FieldParamsModel) {
  const removed = Object.keys(before).filter((name) => !(name in after));
  const kept = Object.entries(stored).filter(([name]) => !removed.includes(name));
  return { ...Object.fromEntries(kept), ...getChanges<FieldParamsModel>(before, after) };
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
  return Object.entries(changed).some(
    ([name, value]) => Boolean(value) && !isEmptyValue(value) && isEmptyValue(params[name]),
  );
}
