interface KeyOrMenuEvent {
  key?: string;
  altKey?: boolean;
  preventDefault: () => void;
}

/**
 * For browsers: the keys that do what a long press does, Alt with Enter and the context-menu key. A key that is held
 * down repeats, so it cannot be a long press.
 */
export function onMenuKey(action: () => void) {
  const run = (event: KeyOrMenuEvent) => {
    event.preventDefault();
    action();
  };
  return {
    onKeyDown: (event: KeyOrMenuEvent) => {
      if (event.altKey && event.key === 'Enter') run(event);
    },
    onContextMenu: run,
  };
}
