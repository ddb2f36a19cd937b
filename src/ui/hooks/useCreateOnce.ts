import { isAxiosError } from 'axios';
import { isServiceFailure } from '@/api/isServiceFailure';
import { getTime } from '@/fields/dates/timeZone';
import { memberOf, plainText } from '@/fields/readValue';
import { getStores } from '@/stores/getStores';
import { getChanges } from '@/utils/getChanges';
import { useKeptState } from './useKeptState';

interface Creation<Values extends object, Item extends { id: string }> {
  create: (values: Values) => Promise<Item>;
  /** Loads where the item would be if the platform has created it; other items do not matter. */
  loadCandidates: () => Promise<readonly Item[]>;
  getOrigin: (item: Item) => { by?: string; on?: string } | undefined;
  isSame: (item: Item, sent: Values) => boolean;
  /** Saves what the member has changed since the item was created. */
  change: (item: Item, changes: Partial<Values>) => Promise<Item>;
}

/** What was sent without an answer. */
interface Attempt<Values, Item> {
  values: Values;
  sentAt: number;
  /** The item that it has created, once that is known. */
  created?: Item;
}

/** The clocks of the device and the platform may differ by this much. */
const CLOCK_DIFFERENCE = 60_000;

/** The ids of what was created here: an equal one that is created afterwards is another one. */
const createdHere = new Set<string>();

function mayHaveCreated(error: unknown): boolean {
  // An answer that cannot be read says nothing about what the platform has done.
  return !isAxiosError(error) || isServiceFailure(error);
}

function createAttempts<Values extends object, Item extends { id: string }>() {
  let lost: Attempt<Values, Item> | undefined;

  const findCreated = async (
    { loadCandidates, getOrigin, isSame }: Creation<Values, Item>,
    { values, sentAt }: Attempt<Values, Item>,
  ) => {
    const { currentMemberId } = getStores().memberStore;
    return (await loadCandidates()).find((item) => {
      const { by, on = '' } = getOrigin(item) ?? {};
      const isNew = getTime(on) > sentAt - CLOCK_DIFFERENCE && !createdHere.has(item.id);
      return isNew && by === currentMemberId && isSame(item, values);
    });
  };

  const finish = (item: Item) => {
    lost = undefined;
    createdHere.add(item.id);
    return item;
  };

  return async (creation: Creation<Values, Item>, values: Values): Promise<Item> => {
    if (lost) lost.created ??= await findCreated(creation, lost);
    if (lost?.created) {
      const changes = getChanges(lost.values, values);
      const isChanged = Object.keys(changes).length > 0;
      return finish(isChanged ? await creation.change(lost.created, changes) : lost.created);
    }
    lost = { values, sentAt: Date.now() };
    try {
      return finish(await creation.create(values));
    } catch (error) {
      if (!mayHaveCreated(error)) {
        lost = undefined;
        throw error;
      }
      // Often the connection is back already. Otherwise the next attempt looks again.
      const created = await findCreated(creation, lost).catch(() => undefined);
      if (!created) throw error;
      return finish(created);
    }
  };
}

/**
 * For an editor that creates something of which there may be several with equal content. Without an answer nobody knows
 * whether the platform has created it: then looks for it, at once and before the next attempt, and takes what it finds.
 *
 * @param name unique within the screen
 */
export function useCreateOnce<Values extends object, Item extends { id: string }>(
  name: string,
  creation: Creation<Values, Item>,
): (values: Values) => Promise<Item> {
  const [attempt] = useKeptState(`${name} attempts`, () => createAttempts<Values, Item>());
  return (values) => attempt(creation, values);
}

/** Whether a stored value has everything that was sent. What the platform adds or completes does not count. */
export function holdsSent(stored: unknown, sent: unknown): boolean {
  if (sent == null || sent === '' || sent === false) return true;
  if (typeof sent !== 'object') return plainText(stored) === plainText(sent);
  if (Array.isArray(sent) && (!Array.isArray(stored) || stored.length !== sent.length)) return false;
  return Object.entries(sent).every(([key, value]) => holdsSent(memberOf(stored, key), value));
}
