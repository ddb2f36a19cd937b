import type { FieldConfig } from '@/fields/FieldConfig';
import type { FieldModel, FieldParamsModel } from '@/model/fields/FieldModel';
import { type FieldFormParams, generateAppField } from '@/model/fields/newField';

/** The values of the sheet's form: the label, and the settings that have a control. */
export type FieldFormValues = FieldFormParams & { label: string };

export function generateField(
  { label, ...params }: FieldFormValues,
  config: FieldConfig,
  registryParams: FieldParamsModel | undefined,
): FieldModel {
  return generateAppField(config, label, registryParams, params);
}
