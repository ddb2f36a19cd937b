import { isAnswerLost, recover } from '@/api/recoveries';
import { inTurn } from '@/utils/inTurn';
import { layOver, undo } from '@/utils/layOver';
import { isEqual } from '@/utils/lists';
import { ofWorkspace, watchStay } from '@/utils/ofWorkspace';

/** The copy that this device shows of something that members share. */
export interface HeldThing<Value extends object> {
  /** Changes of things with the same key are saved one after the other. */
  key: string;
  getHeld(): Value | undefined;
  setHeld(value: Value): void;
}

/** Something that members share, and how the platform stores it. */
export interface SharedThing<Value extends object> extends HeldThing<Value> {
  /** What the member calls it, for the notice that somebody else has deleted it. */
  name: string;
  /** Loads what the platform holds at this moment. Undefined when it has been deleted. */
  read(): Promise<Value | undefined>;
  /** Sends what differs between the two. */
  write(changed: Value, stored: Value): Promise<unknown>;
  /** The type of the live updates that change this device's copy. */
  pushedAs?: PushedType;
}

export type PushedType = 'application' | 'favorites' | 'field' | 'report' | 'solution';

type LoadBeneathPushes = <Answer>(
  types: readonly PushedType[],
  load: () => Promise<Answer>,
  store: (answer: Answer) => void,
) => Promise<Answer>;

let loadBeneathPushes: LoadBeneathPushes = async (_types, load, store) => {
  const answer = await load();
  store(answer);
  return answer;
};

/** Live updates are in a layer above, so the app passes this function in when they start. */
export function provideLoadBeneathPushes(load: LoadBeneathPushes): void {
  loadBeneathPushes = load;
}

/**
 * A member's change, as a function. It is applied to several versions of the thing. So it must not depend on what is on the
 * screen, and applying it twice must be the same as once.
 */
export type Change<Value> = (value: Value) => Value;

/** Somebody else has deleted what was to be changed. */
export class DeletedError extends Error {
  readonly thingName: string;

  constructor(thing: Pick<SharedThing<object>, 'key' | 'name'>) {
    super(`${thing.key} has been deleted`);
    this.name = 'DeletedError';
    this.thingName = thing.name;
  }
}

interface Shown<Value> {
  /** The thing without the changes below. */
  confirmed: Value;
  /** What was last written to the store. */
  shown: Value;
  /** Changes that are shown although the platform does not have them. */
  changes: Change<Value>[];
}

/** What is shown of each thing, by key. Each value is a `Shown` of the thing's type. */
const shownThings = ofWorkspace(new Map<string, unknown>());

function drop<Value>(shown: Shown<Value>, change: Change<Value>) {
  shown.changes = shown.changes.filter((other) => other !== change);
}

/** Updates this device's copy. Changes that the platform does not have are applied again on top. */
function updateHeld<Value extends object>(
  { key, getHeld, setHeld }: HeldThing<Value>,
  update: (shown: Shown<Value>) => void = () => {},
) {
  const held = getHeld();
  if (!held) {
    // The member has left it in the meantime. It is loaded again when it is opened.
    shownThings.delete(key);
    return;
  }
  const known = shownThings.get(key) as Shown<Value> | undefined;
  const thing: Shown<Value> = known ?? { confirmed: held, shown: held, changes: [] };
  // Others may have changed it since.
  thing.confirmed = layOver(thing.confirmed, thing.shown, held);
  update(thing);
  thing.shown = thing.changes.reduce((value, change) => change(value), thing.confirmed);
  if (thing.changes.length > 0) shownThings.set(key, thing);
  else shownThings.delete(key);
  if (!isEqual(thing.shown, held)) setHeld(thing.shown);
}

interface LostWrite<Value> {
  changed: Value;
  /** Without the change, and without one that was lost before. */
  before: Value;
  error: object;
}

/** Changes whose answer was lost, by key. The platform may have stored them. */
const lostWrites = ofWorkspace(new Map<string, LostWrite<object>>());

/** By the error of a failed save: whether its editor is still open. */
const openEditors = new WeakMap<object, { readonly current: boolean }>();

/**
 * Call this when an editor stays open after an error, and goes on comparing with what it has opened with: a change whose
 * answer was lost is none of a colleague, even once it has been loaded.
 */
export function noteOpenEditor(error: object, isOpen: { readonly current: boolean }): void {
  openEditors.set(error, isOpen);
}

/** Whether the platform holds what was to be written: to write it once more would change nothing. */
function isWritten<Value extends object>(held: Value, changed: Value, stored: Value): boolean {
  return isEqual(layOver(held, stored, changed), held);
}

async function write<Value extends object>(
  thing: SharedThing<Value>,
  { changed, stored, before }: Record<'changed' | 'stored' | 'before', Value>,
) {
  try {
    await thing.write(changed, stored);
  } catch (error) {
    if (isAnswerLost(error)) lostWrites.set(thing.key, { changed, before, error: error as object });
    await recover(error, async () => {
      const held = await thing.read();
      return held && isWritten(held, changed, stored) ? held : undefined;
    });
  }
  lostWrites.delete(thing.key);
}

/**
 * The thing without what a change has stored whose answer was lost. The retry of that change must not apply it again: it
 * could remove what a colleague has added since. And an editor that was told of a failure goes on without the change: what
 * it saves next replaces it.
 */
function withoutLost<Value extends object>(
  thing: SharedThing<Value>,
  stored: Value,
  change: Change<Value>,
  isEditor: boolean,
): Value {
  const lost = lostWrites.get(thing.key) as LostWrite<Value> | undefined;
  lostWrites.delete(thing.key);
  if (!lost) return stored;
  const isRetry = isEqual(change(lost.before), lost.changed);
  const held = getConfirmed(thing);
  // Once it has been pushed or loaded, the next editor shows it.
  const isShownWithout = held !== undefined && isWritten(held, lost.before, lost.changed);
  const isUnknown = isShownWithout || openEditors.get(lost.error)?.current === true;
  return isRetry || (isEditor && isUnknown) ? undo(stored, lost.before, lost.changed) : stored;
}

/** Whether the platform may hold a change that the member takes for failed. */
export function isUncertain({ key }: Pick<HeldThing<object>, 'key'>): boolean {
  return lostWrites.has(key);
}

/**
 * Every change of something that members share goes through this. It loads what the platform holds, applies this
 * member's change to it, and saves the result, so that nothing that others have stored is lost. Sends nothing when
 * there is nothing to change.
 *
 * Rejects when the request fails, and with a `DeletedError` when the thing is gone: the device then shows it as it was.
 *
 * @param isShownAtOnce shows the change before it is saved, and takes it back on failure
 * @param isEditor whether it replaces an earlier change whose answer was lost, as what an editor saves does
 */
export async function changeStored<Value extends object>(
  thing: SharedThing<Value>,
  change: Change<Value>,
  { isShownAtOnce = false, isEditor = !isShownAtOnce }: { isShownAtOnce?: boolean; isEditor?: boolean } = {},
): Promise<void> {
  // Some things have the same key in each workspace, such as the member's favourites.
  const isStaying = watchStay();
  const takeBack = isShownAtOnce ? changeHere(thing, change) : () => {};

  try {
    const save = async () => {
      const stored = await thing.read();
      if (!stored) throw new DeletedError(thing);
      const before = withoutLost(thing, stored, change, isEditor);
      const changed = change(before);
      if (!isEqual(changed, stored)) await write(thing, { changed, stored, before });
      return { before, stored, changed };
    };
    const show = ({ before, stored, changed }: Awaited<ReturnType<typeof save>>) => {
      if (!isStaying()) return;
      updateHeld(thing, (shown) => {
        drop(shown, change);
        const confirmed = layOver(change(shown.confirmed), before, changed);
        // A lost change that was loaded since is shown until here.
        shown.confirmed = layOver(confirmed, stored, changed);
      });
    };
    // What others change in the meantime may be pushed before the answer arrives.
    await inTurn(thing.key, () => loadBeneathPushes(thing.pushedAs ? [thing.pushedAs] : [], save, show));
  } catch (error) {
    if (isStaying()) takeBack();
    throw error;
  }
}

/** Waits for the changes that are on their way, also for those that will fail. */
export function finishChanges({ key }: Pick<HeldThing<object>, 'key'>): Promise<void> {
  return inTurn(key, async () => {});
}

/**
 * Changes only the copy of this device: this member may not save the change, or saves it later. It stays on top of what
 * others change, until the thing is loaded again. Returns a function that takes it back.
 */
export function changeHere<Value extends object>(thing: HeldThing<Value>, change: Change<Value>): () => void {
  updateHeld(thing, ({ changes }) => changes.push(change));
  return () => updateHeld(thing, (shown) => drop(shown, change));
}

/** Call this after a change by somebody else has arrived, so that this member's unsaved changes stay visible. */
export function reapplyChanges<Value extends object>(thing: HeldThing<Value>): void {
  updateHeld(thing);
}

/** Applies this member's unsaved changes to another copy of what the platform holds. */
export function withChanges<Value extends object>(
  { key }: Pick<HeldThing<Value>, 'key'>,
  stored: Value,
): Value {
  const known = shownThings.get(key) as Shown<Value> | undefined;
  return known?.changes.reduce((value, change) => change(value), stored) ?? stored;
}

/** The thing without the changes that only this device shows. */
export function getConfirmed<Value extends object>({ key, getHeld }: HeldThing<Value>): Value | undefined {
  return (shownThings.get(key) as Shown<Value> | undefined)?.confirmed ?? getHeld();
}

/** Call this when the thing has been loaded again, to show it as the platform holds it. */
export function forgetChanges({ key }: Pick<HeldThing<object>, 'key'>): void {
  shownThings.delete(key);
}
