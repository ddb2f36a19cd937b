import { delay } from './delay';

/** In milliseconds. */
const LONGEST_WAIT = 5000;

const lastRuns = new Map<string, Promise<unknown>>();

/** Runs actions with the same key one after the other, in the order of the calls, also after a failed one. */
export async function inTurn<Result>(key: string, action: () => Promise<Result>): Promise<Result> {
  const previous = lastRuns.get(key) ?? Promise.resolve();
  const run = previous.then(action);
  const settled = run.catch(() => undefined);
  lastRuns.set(key, settled);
  try {
    return await run;
  } finally {
    if (lastRuns.get(key) === settled) lastRuns.delete(key);
  }
}

/**
 * Waits for the running actions, if they do not take too long. Call this before the member leaves the workspace: changes
 * that are still to be saved would be sent to the next one.
 */
export async function finishTurns(): Promise<void> {
  await Promise.race([Promise.all(lastRuns.values()), delay(LONGEST_WAIT)]);
}
