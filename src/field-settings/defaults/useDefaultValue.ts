import { useContext, useEffect } from 'react';
import { useFormContext } from 'react-hook-form';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { getLongestText } from '@/model/fields/getLongestText';
import { getMissingSettings } from '@/model/fields/missingSettings';
import { useStores } from '@/stores/useStores';
import { isEqual } from '@/utils/lists';
import { useSetting } from '../controls/useSetting';
import { useSettings } from '../controls/useSettings';
import { FieldSheetContext } from '../sheet/FieldSheetContext';
import { useFieldHook } from '../useFieldHook';

/**
 * The default value of the field in the sheet: see `useSetting`. `getDefaultValue` adapts it to the field's other settings
 * when the sheet is saved.
 */
export function useDefaultValue<Value>(
  standard: Value,
  validate?: (value: Value) => string | boolean,
): [value: Value, setValue: (value: Value) => void, error: string | undefined] {
  const [value, setValue, error] = useSetting(
    'default_value',
    standard,
    validate && ((changed) => validate((changed ?? standard) as Value)),
  );
  const { getValues } = useFormContext();
  const change = (changed: Value) => {
    // A press on "Done" without a change must not count as one.
    if (!isEqual(changed, getValues('default_value') ?? standard)) setValue(changed);
  };
  return [(value ?? standard) as Value, change, error];
}

/** Validates the default value again when a setting changes that limits it. */
export function useRevalidation(...limits: readonly unknown[]) {
  const { trigger } = useFormContext();
  useEffect(() => {
    void trigger('default_value');
    // oxlint-disable-next-line react/exhaustive-deps -- a list of fixed length
  }, [trigger, ...limits]);
}

/** All settings that the field would be saved with now, also those without a shown control. */
export function useCurrentSettings(): FieldParamsModel {
  const { fieldType } = useFieldHook();
  const { storedType } = useContext(FieldSheetContext);
  const { fieldsRegistry } = useStores().fieldsRegistryStore;
  const standards = storedType ? getMissingSettings(storedType) : fieldsRegistry[fieldType.name]?.params;
  return { ...standards, ...fieldType.params, ...useSettings() };
}

/** `getLongestText` of the field in the sheet. */
export function useLongestText(): number | undefined {
  const { fieldType } = useFieldHook();
  const { fieldsRegistry } = useStores().fieldsRegistryStore;
  return getLongestText(useCurrentSettings(), fieldsRegistry[fieldType.name]);
}
