import { useContext, useEffect } from 'react';
import type { FieldParams } from '@/model/fields/FieldParams';
import { FieldSheetContext } from '../sheet/FieldSheetContext';
import { useFieldHook } from '../useFieldHook';
import type { SettingOption } from './OptionPicker';

/**
 * When others delete the table or field that is chosen here, Save is off. What is stored already stays: whoever renames a
 * field can save it. Returns the name of what is gone.
 *
 * @param setting undefined for options that nobody can delete
 */
export function useGoneOption<Value>(
  setting: FieldParams | undefined,
  value: Value | undefined,
  chosen: SettingOption<Value> | undefined,
): string | undefined {
  const { seenOptions, goneOptions } = useContext(FieldSheetContext);
  const { isModifyField, openedField } = useFieldHook();
  const isStored = isModifyField && setting !== undefined && openedField?.params?.[setting] === value;
  const name = setting && !chosen && !isStored ? seenOptions.get(value) : undefined;

  useEffect(() => {
    if (chosen) seenOptions.set(value, chosen.label);
  }, [seenOptions, value, chosen]);
  useEffect(() => {
    if (!setting || name === undefined) return undefined;
    goneOptions.add(setting);
    return () => void goneOptions.delete(setting);
  }, [goneOptions, setting, name]);
  return name;
}
