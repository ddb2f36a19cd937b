import { type Control, useFormState } from 'react-hook-form';
import { Config } from '@/fields/Config';
import { useConfirmLeave } from '@/ui/hooks/useConfirmLeave';
import type { FieldFormValues } from '../generateField';
import { useFieldHook } from '../useFieldHook';

/** Asks before a swipe or the back key discards changes. Returns how to leave without a question. */
export function useConfirmDiscard(control: Control<FieldFormValues>) {
  const { dirtyFields } = useFormState({ control });
  const { fieldType, openedField } = useFieldHook();
  // Another type starts with a fresh form, which has no changes of its own yet.
  const isEdited = fieldType !== (openedField ?? Config(fieldType.name));
  return useConfirmLeave(isEdited || Object.keys(dirtyFields).length > 0);
}
