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
