import { isAxiosError } from 'axios';
import { delay } from '@/utils/delay';
import { type AlertOption, quietly, unlessDeleted } from './api';
import { isServiceFailure } from './isServiceFailure';

/** In milliseconds. A connection that does not answer at all must not hide the failure, nor keep the member waiting. */
const LONGEST_CHECK = 3000;

/** By the error of a request: resolves to undefined when the platform has not done what the request asked for. */
const checks = new WeakMap<object, Promise<unknown>>();

/** Whether the platform may have carried out the request. An answer that cannot be read does not tell either. */
export function isAnswerLost(error: unknown): boolean {
  return !isAxiosError(error) || isServiceFailure(error);
}

/**
 * Call this when a request has failed. If the platform has carried it out all the same, and only the answer was lost, this
 * returns what `findDone` finds of it, and the member sees no alert. Otherwise it throws the error.
 */
export async function recover<Done>(
  error: unknown,
  findDone: () => Promise<Done | undefined>,
): Promise<Done> {
  if (!isAnswerLost(error)) throw error;
  // Often the connection is back already.
  const check = Promise.race([findDone().catch(() => undefined), delay(LONGEST_CHECK)]);
  if (typeof error === 'object' && error) checks.set(error, check);
  const done = await check;
  if (done === undefined) throw error;
  return done as Done;
}

/** Sends a request that does the same twice as once, such as one that deletes something: again when the answer was lost. */
export async function sendRepeatable<Answer>(
  send: (alerts?: AlertOption) => Promise<Answer>,
): Promise<Answer> {
  try {
    return await send();
  } catch (error) {
    return (await recover(error, async () => ({ answer: await send(quietly) }))).answer;
  }
}

/** Sends a request that deletes something. Resolves to undefined when the platform does not have it any more. */
export function sendDeletion<Answer>(
  send: (option: AlertOption) => Promise<Answer>,
): Promise<Answer | undefined> {
  return sendRepeatable((alerts) => unlessDeleted((option) => send({ ...alerts, ...option })));
}

/** Calls the function unless it turns out that the platform has carried out the failed request. */
export async function unlessDone(error: object, tellFailure: () => void): Promise<void> {
  let last: Promise<unknown> | undefined;
  for (;;) {
    // Whoever sent the request gets its error first, and may begin to check, also after a check that has found nothing.
    await delay(0);
    const check = checks.get(error);
    if (check === last) break;
    if ((await check) !== undefined) return;
    last = check;
  }
  tellFailure();
}
