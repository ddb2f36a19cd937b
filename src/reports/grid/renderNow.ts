/** Renders a state change before the next frame, where that is supported. */
export function renderNow(change: () => void): void {
  change();
}
