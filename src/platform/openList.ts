import { useSyncExternalStore } from 'react';

export interface OpenList<Item> {
  open(item: Item): void;
  close(item: Item): void;
  readonly items: readonly Item[];
  useItems(): readonly Item[];
}

/** A list of open items (alerts, toasts) that any code can add to and one host component renders. */
export function createOpenList<Item>(): OpenList<Item> {
  let items: readonly Item[] = [];
  const listeners = new Set<() => void>();

  function set(next: readonly Item[]) {
    items = next;
    for (const listener of listeners) listener();
  }

  function subscribe(listener: () => void) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  }

  return {
    open: (item) => set([...items, item]),
    close: (item) => set(items.filter((other) => other !== item)),
    get items() {
      return items;
    },
    useItems: () => useSyncExternalStore(subscribe, () => items),
  };
}
