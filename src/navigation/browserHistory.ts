/** Only browsers have a history beside the app's own. */
export function startBrowserHistory(): () => void {
  return () => {};
}
