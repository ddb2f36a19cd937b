import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { endsSession } from '@/navigation/endsSession';
import { isStepBack } from '@/navigation/isStepBack';
import { holdWork } from '@/navigation/unsavedWork';
import { isBeingSaved } from '@/stores/whileSaving';
import { HasUnsavedInput, IsSheetCovered } from '../sheets/sheetAround';
import { useConfirmDrop } from './useConfirmDrop';

/**
 * Asks before a swipe or the back key closes a sheet with changes, or with an input whose text its editor does not have
 * yet: see `useUnsaved`. Returns how to leave without a question.
 */
export function useConfirmLeave(isChanged: boolean) {
  const hasUnsavedInput = useContext(HasUnsavedInput);
  const hasChanges = isChanged || hasUnsavedInput;
  const navigation = useNavigation();
  const confirmDrop = useConfirmDrop();
  const isSaving = useContext(IsSheetCovered);
  const isLeaving = useRef(false);

  usePreventRemove(hasChanges, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    // What is saved may open another screen.
    const isSaved = isSaving && !isStepBack(action);
    if (isLeaving.current || isSaved || endsSession(action)) leave();
    else if (!isStepBack(action) || !isBeingSaved()) confirmDrop(leave);
  });
  useEffect(() => (hasChanges ? holdWork() : undefined), [hasChanges]);

  return () => {
    // The member may have left already, while a request was running.
    if (!navigation.isFocused()) return;
    isLeaving.current = true;
    navigation.goBack();
  };
}
