/** Browsers have the keys on the event itself, devices on `nativeEvent`. */
export interface MoveKeyEvent {
  key?: string;
  altKey?: boolean;
  nativeEvent: { key: string; altKey: boolean };
  preventDefault: () => void;
}

/**
 * Alt with an arrow key moves the focused item in its list: -1 up, 1 down. Returns undefined for other keys.
 */
export function getKeyMove(event: MoveKeyEvent): -1 | 1 | undefined {
  const key = event.key ?? event.nativeEvent.key;
  const isAlt = event.altKey ?? event.nativeEvent.altKey;
  if (!isAlt || (key !== 'ArrowUp' && key !== 'ArrowDown')) return undefined;
  event.preventDefault();
  return key === 'ArrowUp' ? -1 : 1;
}
