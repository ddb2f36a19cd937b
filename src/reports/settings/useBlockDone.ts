import { createContext, useContext, useEffect } from 'react';

/** Keeps "Done" of the surrounding editor disabled until the returned function is called. */
export const BlockDoneContext = createContext<() => () => void>(() => () => undefined);

/** For an input with a text that cannot be read: "Done" would save the setting without it. */
export function useBlockDone(isBlocking: boolean) {
  const block = useContext(BlockDoneContext);
  useEffect(() => (isBlocking ? block() : undefined), [isBlocking, block]);
}
