import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldIcon } from '@/ui/fields/FieldIcon';
import { getFieldType } from '@/ui/fields/FieldItem';
import type { SettingOption } from './OptionPicker';

/** A field in a list of options: its icon and its name. */
export function toOption(field: FieldModel): SettingOption<string | null> {
  const icon = <FieldIcon fieldType={getFieldType(field)} width={20} height={20} />;
  return { value: field.slug, label: field.label, icon };
}
