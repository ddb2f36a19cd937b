import { getChanges } from '@/utils/getChanges';
import { ofWorkspace } from '@/utils/ofWorkspace';
import { type AlertOption, quietly } from './api';
import { isAnswerLost, recover } from './recoveries';

/** A request that must not be carried out twice, such as one that creates, copies or joins something. */
export interface OnceRequest<Values extends object, Result, Before = undefined> {
  /**
   * Collects before the request what later shows whether it has worked, such as the ids that exist. Values that the request
   * makes up, such as a name, also belong here: they stay the same in each attempt.
   */
  getBefore?: () => Before | Promise<Before>;
  send: (values: Values, before: Before) => Promise<Result>;
  /**
   * Looks for the result of a request whose answer was lost. Undefined when the platform has done nothing. Pass `alerts` on
   * to its requests: right after a failure they must not show a second alert.
   */
  findDone: (sent: Values, before: Before, alerts?: AlertOption) => Promise<Result | undefined>;
  /**
   * Saves what the member has changed since the first attempt. It is repeated if its own answer is lost. Without this
   * function, changed values are sent as a new request.
   */
  change?: (done: Result, changes: Partial<Values>) => Promise<Result>;
  /** There can only be one, so even a much later press is a retry. Only for `sendOnce`. */
  isOnly?: true;
}

/** A request whose answer was lost. */
interface Attempt<Values, Result, Before> {
  /** The values that the platform is known to have. A value whose later change may have failed is left out. */
  values: Partial<Values>;
  before: Before;
  /** The result, once it is known. */
  done?: Result;
}

/**
 * Returns a function that sends a request. When the answer is lost, it checks whether the platform has carried it out:
 * immediately, and again before the next attempt. If so, it returns that result instead of sending the request again.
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
      if (!isAnswerLost(error)) lost = undefined;
      return finish(await recover(error, () => request.findDone(values, before, quietly)));
    }
  };
}

/**
 * After this time, the app shows the result of the first request, and the member may be using it. A new press then asks for
 * another one.
 */
const LONGEST_RETRY = 5 * 60_000;

interface Attempts {
  send: unknown;
  sentAt: number;
}

/** They end with the workspace: in the next one, all that exists would look as if the request had created it. */
const attemptsByKey = ofWorkspace(new Map<string, Attempts>());

/**
 * `createSendOnce` for buttons without an editor. Attempts are kept by key, because the button may be rendered anew before
 * the member presses it again.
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

/** Finds the item that a request has created. Others may have created similar items at the same time. */
export function findNew<Item extends { id: string }>(
  items: readonly Item[],
  idsBefore: ReadonlySet<string>,
  isSent: (item: Item) => boolean,
): Item | undefined {
  return items.find((item) => !idsBefore.has(item.id) && isSent(item));
}
