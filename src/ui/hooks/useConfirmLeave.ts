import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { endsSession } from '@/navigation/endsSession';
import { holdPage } from '@/platform/holdPage';
import { useConfirmDrop } from './useConfirmDrop';

/** Asks before a swipe or the back key closes a sheet with changes. Returns how to leave without a question. */
export function useConfirmLeave(hasChanges: boolean) {
  const navigation = useNavigation();
  const confirmDrop = useConfirmDrop();
  const isLeaving = useRef(false);

  usePreventRemove(hasChanges, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    if (isLeaving.current || endsSession(action)) leave();
    else confirmDrop(leave);
  });
  useEffect(() => (hasChanges ? holdPage() : undefined), [hasChanges]);

  return () => {
    // The member may have left already, while a request was running.
    if (!navigation.isFocused()) return;
    isLeaving.current = true;
    navigation.goBack();
  };
}
