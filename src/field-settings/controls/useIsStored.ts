import type { FieldParams } from '@/model/fields/FieldParams';
import { useFieldHook } from '../useFieldHook';

/**
 * Returns a function that tells whether a setting is still as it is stored. Others may have stored what nobody could enter
 * here, or deleted what it refers to: that must not hold up other changes of the field.
 */
export function useIsStored() {
  const { isModifyField, openedField } = useFieldHook();
  return (setting: FieldParams, value: unknown): boolean =>
    isModifyField && openedField?.params?.[setting] === value;
}
