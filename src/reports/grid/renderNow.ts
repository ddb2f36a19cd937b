/** Has a change of state drawn before the next picture, where that can be asked for. */
export function renderNow(change: () => void): void {
  change();
}
