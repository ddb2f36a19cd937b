import { hasWorkInSheets } from '@/navigation/unsavedWork';
import { useConfirmDrop } from './useConfirmDrop';

/** Returns how to follow what closes the open sheets. It asks first if something entered in them is not saved. */
export function useLeaveSheets() {
  const confirmDrop = useConfirmDrop();
  return (leave: () => void): void => {
    if (hasWorkInSheets()) confirmDrop(leave);
    else leave();
  };
}
