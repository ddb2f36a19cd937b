import { type Control, useFormState } from 'react-hook-form';
import { useConfirmLeave } from '@/ui/hooks/useConfirmLeave';
import type { FieldFormValues } from '../generateField';

/** Asks before a swipe or the back key discards changes. Returns how to leave without a question. */
export function useLeaveGuard(control: Control<FieldFormValues>) {
  const { dirtyFields } = useFormState({ control });
  return useConfirmLeave(Object.keys(dirtyFields).length > 0);
}
