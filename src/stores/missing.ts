import { getStores } from './getStores';

type MissingThing = 'application' | 'member';

type Load = (ids: readonly string[]) => Promise<void>;

const loads = new Map<MissingThing, Load>();
const asked = new Map<MissingThing, Set<string>>();
const waiting = new Map<MissingThing, Set<string>>();

/** Live updates are in a layer above, so the app passes in how things are loaded when they start. */
export function provideMissing(thing: MissingThing, load: Load): void {
  loads.set(thing, load);
}

/**
 * What something names but this device does not hold may have been created since the workspace has loaded: asks the
 * platform for it, once for each id, and for all ids of one moment together. Selectors call this, also while rendering;
 * the answer goes into the stores.
 */
export function askFor(thing: MissingThing, id: string): void {
  const known = asked.get(thing) ?? new Set<string>();
  // A previewed template has members and tables of its own, which must not replace the workspace's.
  if (!id || known.has(id) || getStores().solutionTemplateStore.solutionTemplateId) return;
  asked.set(thing, known.add(id));
  const ids = waiting.get(thing);
  if (ids) {
    ids.add(id);
    return;
  }
  waiting.set(thing, new Set([id]));
  queueMicrotask(() => void loadWaiting(thing));
}

async function loadWaiting(thing: MissingThing): Promise<void> {
  const ids = [...(waiting.get(thing) ?? [])];
  waiting.delete(thing);
  try {
    await loads.get(thing)?.(ids);
  } catch {
    // The client has reported the error. Whoever names them next asks again.
    for (const id of ids) asked.get(thing)?.delete(id);
  }
}

/**
 * Call this when the member may see other things than before: in another workspace, after an outage, or when one of them
 * has changed.
 */
export function forgetAsked(thing?: MissingThing, id?: string): void {
  if (thing && id) asked.get(thing)?.delete(id);
  else asked.clear();
}
