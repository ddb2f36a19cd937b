import { useState } from 'react';

/** A page that is too large for the device would otherwise start again for ever. */
const MOST_RESTARTS = 5;

/**
 * To save memory, the system ends the processes of pages, above all while the app is in the background: they would stay
 * empty. `run` is the key with which the web view starts anew.
 */
export function useRestartedPage() {
  const [run, setRun] = useState(0);
  const restart = () => setRun((count) => Math.min(count + 1, MOST_RESTARTS));
  return { run, handlers: { onContentProcessDidTerminate: restart, onRenderProcessGone: restart } };
}
