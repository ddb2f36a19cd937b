import { useContext } from 'react';
import type { Stores } from './stores';
import { storesContext } from './storesContext';

/** The stores, for components. Read them inside `observer`. */
export function useStores(): Stores {
  return useContext(storesContext);
}
