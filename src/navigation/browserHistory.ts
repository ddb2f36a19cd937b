/** Does nothing on devices: only browsers have a history of their own. */
export function startBrowserHistory(): () => void {
  return () => {};
}
