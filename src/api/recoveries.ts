import { delay } from '@/utils/delay';

/** A connection that does not answer at all must not hide the failure. */
const LONGEST_CHECK = 3000;

/** By the error of a request: resolves to undefined when the platform has not done what the request asked for. */
const checks = new WeakMap<object, Promise<unknown>>();

/** Call this when a request has failed and the platform may have carried it out all the same: then it needs no alert. */
export function noteCheck<Done>(error: unknown, check: Promise<Done>): Promise<Done> {
  if (typeof error === 'object' && error) checks.set(error, check);
  return check;
}

/** Calls the function unless it turns out that the platform has carried out the failed request. */
export async function unlessDone(error: object, tellFailure: () => void): Promise<void> {
  // Whoever sent the request gets its error first, and may begin to check.
  await delay(0);
  const done = await Promise.race([checks.get(error), delay(LONGEST_CHECK)]);
  if (done === undefined) tellFailure();
}
