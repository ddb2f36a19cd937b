import { Config } from '@/fields/Config';
import type { FieldConfig } from '@/fields/FieldConfig';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { type FieldFormValues, generateField } from '../generateField';
import { convertDefault } from './convertDefault';

/**
 * The settings of a field that gets another type: the new type's defaults, and from the form what the new type can keep.
 */
export function convertField(
  values: FieldFormValues,
  fromType: FieldType,
  config: FieldConfig,
  registryParams: FieldParamsModel = {},
  linkedApplication?: string,
): FieldModel {
  const candidate = generateField(values, config, registryParams);
  const kept = ['help_doc', ...(config.migratedParams ?? [])];
  const params: FieldParamsModel = Object.fromEntries(
    Object.entries(registryParams).map(([key, standard]) => [
      key,
      kept.includes(key) ? candidate.params[key] : standard,
    ]),
  );
  if (config.migrateChoices) {
    params.choices = config.migrateChoices(fromType, candidate.params.choices) as typeof params.choices;
  }
  const defaultValue = convertDefault(fromType, config.name, values.default_value);
  if (defaultValue !== undefined) params.default_value = defaultValue;
  if (config.name === FieldType.linkedrecordfield) params.linked_application = linkedApplication;
  return { ...candidate, params };
}

/** The values of a field's form as another type can have them. */
export function convertValues(
  values: FieldFormValues,
  fromType: FieldType,
  config: FieldConfig,
  registryParams?: FieldParamsModel,
): FieldFormValues {
  // Types that are unknown here have the configuration of texts: their settings must stay as they are.
  if (Config(fromType) === config) return values;
  const { params } = convertField(values, fromType, config, registryParams);
  return { ...params, required: values.required ?? params.required, label: values.label };
}
