import { useContext } from 'react';
import type { Stores } from './stores';
import { storesContext } from './storesContext';

/** The stores, for components, which must be observers: `observers.test.ts` checks it. */
export function useStores(): Stores {
  return useContext(storesContext);
}
