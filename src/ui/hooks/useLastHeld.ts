import { useState } from 'react';

/**
 * For a screen that stays open when its item is deleted or given away: the item that the store holds, and later as it was
 * last. The route only has it as it was at first.
 */
export function useLastHeld<Item>(held: Item | undefined, opened: Item): Item {
  const [last, setLast] = useState(held ?? opened);
  if (held !== undefined && held !== last) setLast(held);
  return held ?? last;
}
