import { flushSync } from 'react-dom';

/** Renders a state change before the next frame, where that is supported. */
export function renderNow(change: () => void): void {
  flushSync(change);
}
