import type { Stores } from './stores';

let root: Stores | undefined;

/** Called once by the root store, so that stores can use each other without circular imports. */
export function holdStores(stores: Stores) {
  root = stores;
}

/** The stores, for code outside of components. */
export function getStores(): Stores {
  if (!root)
    throw new Error(
      'No stores yet: import "@/stores/stores" first, and call getStores() inside functions only',
    );
  return root;
}
