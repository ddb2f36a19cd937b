import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { type Control, useFormState } from 'react-hook-form';
import { endsSession } from '@/navigation/endsSession';
import { holdPage } from '@/platform/holdPage';
import { useConfirmDrop } from '@/ui/hooks/useConfirmDrop';
import type { FieldFormValues } from '../generateField';

/** Asks before a swipe or the back key discards changes. Returns how to leave without a question. */
export function useLeaveGuard(control: Control<FieldFormValues>) {
  const navigation = useNavigation();
  const confirmDrop = useConfirmDrop();
  const { dirtyFields } = useFormState({ control });
  const hasChanges = Object.keys(dirtyFields).length > 0;
  const isLeaving = useRef(false);

  usePreventRemove(hasChanges, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    if (isLeaving.current || endsSession(action)) leave();
    else confirmDrop(leave);
  });
  useEffect(() => (hasChanges ? holdPage() : undefined), [hasChanges]);

  return () => {
    isLeaving.current = true;
    navigation.goBack();
  };
}
