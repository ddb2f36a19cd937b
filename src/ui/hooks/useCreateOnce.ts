import { createSendOnce, type OnceRequest } from '@/api/sendOnce';
import { getTime } from '@/fields/dates/timeZone';
import { memberOf, plainText } from '@/fields/readValue';
import { getStores } from '@/stores/getStores';
import { ofWorkspace } from '@/utils/ofWorkspace';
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

/** The clocks of the device and the platform may differ by this much. */
const CLOCK_DIFFERENCE = 60_000;

/** The ids of what was created here. It is not the result of a later request, even if it has the same content. */
const createdHere = ofWorkspace(new Set<string>());

/**
 * For an editor that creates something of which there may be several with equal content. Without an answer nobody knows
 * whether the platform has created it: see `createSendOnce`.
 *
 * @param name unique within the screen
 */
export function useCreateOnce<Values extends object, Item extends { id: string }>(
  name: string,
  { create, loadCandidates, getOrigin, isSame, change }: Creation<Values, Item>,
): (values: Values) => Promise<Item> {
  const [send] = useKeptState(`${name} attempts`, () => createSendOnce<Values, Item, number>());
  return async (values) => {
    const request: OnceRequest<Values, Item, number> = {
      getBefore: Date.now,
      send: create,
      async findDone(sent, sentAt) {
        const { currentMemberId } = getStores().memberStore;
        return (await loadCandidates()).find((item) => {
          const { by, on = '' } = getOrigin(item) ?? {};
          const isNew = getTime(on) > sentAt - CLOCK_DIFFERENCE && !createdHere.has(item.id);
          return isNew && by === currentMemberId && isSame(item, sent);
        });
      },
      change,
    };
    const item = await send(request, values);
    createdHere.add(item.id);
    return item;
  };
}

/**
 * Parts that the platform writes in its own way: an address, name or phone number in one line, and a document as HTML and
 * as plain text.
 */
const writtenByPlatform = new Set(['sys_root', 'sys_title', 'html', 'preview']);

/** Whether a stored value has everything that was sent. What the platform adds or completes does not count. */
export function holdsSent(stored: unknown, sent: unknown): boolean {
  if (sent == null || sent === '' || sent === false) return true;
  if (typeof sent !== 'object') {
    const [found, wanted] = [plainText(stored), plainText(sent)];
    // The platform may write a date without its milliseconds.
    return found === wanted || getTime(found) === getTime(wanted);
  }
  // Forms send a status as the whole choice, of which the platform keeps the value.
  if ('label' in sent && 'value' in sent) return holdsSent(memberOf(stored, 'value'), sent.value);
  if (Array.isArray(sent) && (!Array.isArray(stored) || stored.length !== sent.length)) return false;
  return Object.entries(sent).every(
    ([key, value]) => writtenByPlatform.has(key) || holdsSent(memberOf(stored, key), value),
  );
}
