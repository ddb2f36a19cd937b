import { useContext, useEffect } from 'react';
import type { FieldParams } from '@/model/fields/FieldParams';
import { FieldSheetContext } from '../sheet/FieldSheetContext';
import type { SettingOption } from './OptionPicker';
import { useIsStored } from './useIsStored';

/**
 * When others delete the table or field that is chosen here, Save is off, unless it is the stored one. Returns the name of
 * what is gone.
 *
 * @param setting undefined for options that nobody can delete
 */
export function useGoneOption<Value>(
  setting: FieldParams | undefined,
  value: Value | undefined,
  chosen: SettingOption<Value> | undefined,
): string | undefined {
  const { seenOptions, goneOptions } = useContext(FieldSheetContext);
  const isStored = useIsStored();
  const isGone = setting && !chosen && !isStored(setting, value);
  const name = isGone ? seenOptions.get(value) : undefined;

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
