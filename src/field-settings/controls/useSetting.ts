import { useCallback, useContext, useEffect, useState } from 'react';
import { useController, useFormContext } from 'react-hook-form';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import type { FieldParams } from '@/model/fields/FieldParams';
import type { FieldType } from '@/model/fields/FieldType';
import { getMissingSettings } from '@/model/fields/missingSettings';
import { FieldSheetContext } from '../sheet/FieldSheetContext';

type SettingsForm = Record<string, unknown>;
/** Numbers may be texts while they are typed. Among the display formats, the sizes of bars are numbers. */
export type SettingValue<Key extends FieldParams> = Key extends 'max_length' | 'display_format'
  ? number | string | null
  : Exclude<FieldParamsModel[Key], undefined>;

/** Without `shouldValidate`, an error shows only with the next change or at Save. */
type SetSetting<Value> = (value: Value, shouldValidate?: boolean) => void;

/** Changes settings that another control shows, or none. */
export function useSetSetting() {
  const { setValue } = useFormContext<SettingsForm>();
  return useCallback(
    <Key extends FieldParams>(key: Key, value: SettingValue<Key>, shouldValidate = true) =>
      setValue(key as string, value, { shouldDirty: true, shouldValidate }),
    [setValue],
  );
}

/** Some fields have null for a list or a switch that was never set. For other settings, null can be a choice. */
function readStored<Value>(value: unknown, standard: Value): Value {
  const isUnset = value === null && (Array.isArray(standard) || typeof standard === 'boolean');
  return isUnset ? standard : (value as Value);
}

/** What the sheet shows for a setting that the field does not have. */
function getStandard<Value>(storedType: FieldType | undefined, key: string, standard: Value): Value {
  if (!storedType) return standard;
  const meaning = getMissingSettings(storedType)[key] as Value | undefined;
  if (meaning !== undefined) return meaning;
  return typeof standard === 'boolean' ? (false as Value) : standard;
}

/**
 * One setting of the field in the sheet: its value, how to change it, and its error. Reaches Save only while a component
 * uses it.
 *
 * @param standard the value in a new field, and in a stored one unless `missingSettings` has another
 * @param validate returns the error message, or true
 */
export function useSetting<Key extends FieldParams>(
  key: Key,
  standard: SettingValue<Key>,
  validate?: (value: SettingValue<Key>) => string | boolean,
): [value: SettingValue<Key>, setValue: SetSetting<SettingValue<Key>>, error: string | undefined] {
  const { standards, storedType } = useContext(FieldSheetContext);
  const setSetting = useSetSetting();
  const [first] = useState(() => getStandard(storedType, key, standard));
  const { field, fieldState } = useController<SettingsForm>({
    name: key,
    defaultValue: first,
    rules: validate && { validate: (value) => validate(readStored(value, first)) },
  });
  useEffect(() => {
    standards.set(key, first);
  }, [standards, key, first]);

  const setValue: SetSetting<SettingValue<Key>> = useCallback(
    (value, shouldValidate) => setSetting(key, value, shouldValidate),
    [setSetting, key],
  );
  return [readStored(field.value, first), setValue, fieldState.error?.message];
}
