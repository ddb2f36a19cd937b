import { isAxiosError } from 'axios';
import { getChanges } from '@/utils/getChanges';
import { ofWorkspace } from '@/utils/ofWorkspace';
import { type AlertOption, quietly } from './api';
import { isServiceFailure } from './isServiceFailure';
import { noteCheck } from './recoveries';

/** A request that must not be carried out twice, such as one that creates, copies or joins something. */
export interface OnceRequest<Values extends object, Result, Before = undefined> {
  /**
   * Tells later whether the request has worked, for example the ids that existed before it. Also for what the request
   * makes up, such as a name: it is the same in each attempt.
   */
  getBefore?: () => Before | Promise<Before>;
  send: (values: Values, before: Before) => Promise<Result>;
  /**
   * Looks for what the platform has done although its answer was lost. Undefined when it has done nothing. Its requests take
   * the option: right after the failure, of which the member reads already, they fail without an alert.
   */
  findDone: (sent: Values, before: Before, alerts?: AlertOption) => Promise<Result | undefined>;
  /**
   * Saves what the member has changed since, again if that answer is lost too. Without it, changed values are another
   * request.
   */
  change?: (done: Result, changes: Partial<Values>) => Promise<Result>;
  /** The member wants no other one, however much later they press again. Only for `sendOnce`. */
  isOnly?: true;
}

/** What was sent without an answer. */
interface Attempt<Values, Result, Before> {
  /** Without those that the member has changed since, once what it has done is known: nobody knows which of them hold. */
  values: Partial<Values>;
  before: Before;
  /** What it has done, once that is known. */
  done?: Result;
}

/** Whether nobody knows what the platform has done. An answer that cannot be read says nothing about it either. */
export function isAnswerLost(error: unknown): boolean {
  return !isAxiosError(error) || isServiceFailure(error);
}

/**
 * Returns a function that sends a request. When its answer is lost, it looks whether the platform has done it already, at
 * once and before the next attempt, and takes what it finds. What the platform refuses, it has not done.
 */
export function createSendOnce<Values extends object, Result, Before = undefined>() {
  let lost: Attempt<Values, Result, Before> | undefined;

  return async (request: OnceRequest<Values, Result, Before>, values: Values): Promise<Result> => {
    const finish = (result: Result) => {
      lost = undefined;
      return result;
    };
    if (lost) lost.done ??= await request.findDone(lost.values as Values, lost.before);
    if (lost?.done !== undefined) {
      const changes = getChanges(lost.values, values);
      if (Object.keys(changes).length === 0) return finish(lost.done);
      if (request.change) {
        const unchanged = Object.entries(lost.values).filter(([key]) => !(key in changes));
        lost.values = Object.fromEntries(unchanged) as Partial<Values>;
        return finish(await request.change(lost.done, changes));
      }
      lost = undefined;
    }
    const before = lost?.before ?? ((await request.getBefore?.()) as Before);
    lost = { values, before };
    try {
      return finish(await request.send(values, before));
    } catch (error) {
      if (!isAnswerLost(error)) {
        lost = undefined;
        throw error;
      }
      // Often the connection is back already. Otherwise the next attempt looks again.
      const check = request.findDone(values, before, quietly).catch(() => undefined);
      const done = await noteCheck(error, check);
      if (done === undefined) throw error;
      return finish(done);
    }
  };
}

/** By then, the app shows what the platform has done: who presses again wants another one. */
const LONGEST_RETRY = 30 * 60_000;

interface Attempts {
  send: unknown;
  sentAt: number;
}

/** In the next workspace, everything would look new. */
const attemptsByKey = ofWorkspace(new Map<string, Attempts>());

/**
 * The same for a button without an editor of its own, which may be gone when the member presses it again.
 *
 * @param key what the request is about, such as "copy of" and the id of a table
 */
export async function sendOnce<Values extends object, Result, Before = undefined>(
  key: string,
  request: OnceRequest<Values, Result, Before>,
  values: Values,
): Promise<Result> {
  const held = attemptsByKey.get(key);
  const isRetry = held !== undefined && (request.isOnly || Date.now() - held.sentAt < LONGEST_RETRY);
  const send = (isRetry ? held.send : createSendOnce<Values, Result, Before>()) as ReturnType<
    typeof createSendOnce<Values, Result, Before>
  >;
  attemptsByKey.set(key, { send, sentAt: Date.now() });
  const result = await send(request, values);
  attemptsByKey.delete(key);
  return result;
}

/** The new one among things of which others may be created at the same time: not there before, and what was sent. */
export function findNew<Item extends { id: string }>(
  items: readonly Item[],
  idsBefore: ReadonlySet<string>,
  isSent: (item: Item) => boolean,
): Item | undefined {
  return items.find((item) => !idsBefore.has(item.id) && isSent(item));
}
