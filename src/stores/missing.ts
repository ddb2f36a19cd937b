import { ofWorkspace } from '@/utils/ofWorkspace';
import { getStores } from './getStores';

type MissingThing = 'application' | 'member' | 'tag' | 'team';

/** Resolves to whether any of them was found. */
type Load = (ids: readonly string[]) => Promise<boolean>;

interface Search {
  load: Load;
  /** Each id is asked for once. */
  asked: Set<string>;
  waiting: Set<string>;
  isRunning: boolean;
  timer: ReturnType<typeof setTimeout> | undefined;
  /** Milliseconds between two searches. */
  pause: number;
  /** When the next one may start. */
  next: number;
}

const FIRST_PAUSE = 30_000;
const LONGEST_PAUSE = 600_000;

const searches = new Map<MissingThing, Search>();
ofWorkspace({ clear: () => forgetAllAsked() });

/** Registers how missing things of a kind are loaded. Requests for them are in a layer above this one. */
export function provideMissing(thing: MissingThing, load: Load): void {
  const sets = { asked: new Set<string>(), waiting: new Set<string>() };
  searches.set(thing, { load, ...sets, isRunning: false, timer: undefined, pause: 0, next: 0 });
}

/**
 * Loads something that is referred to but not in the stores: it may have been created since the workspace was loaded. Each
 * id is requested once, and many ids together. Selectors may call this while rendering. The answer goes into the stores.
 *
 * @param exists whether the platform certainly has it. Then the request is sent without a pause.
 */
export function askFor(thing: MissingThing, id: string, exists = false): void {
  const search = searches.get(thing);
  // A previewed template has members and tables of its own, which must not replace the workspace's.
  if (!search || !id || search.asked.has(id) || getStores().solutionTemplateStore.solutionTemplateId) return;
  search.asked.add(id);
  search.waiting.add(id);
  if (exists) search.next = 0;
  schedule(search);
}

function schedule(search: Search): void {
  clearTimeout(search.timer);
  if (search.isRunning || search.waiting.size === 0) return;
  search.timer = setTimeout(() => void run(search), Math.max(0, search.next - Date.now()));
}

async function run(search: Search): Promise<void> {
  const ids = [...search.waiting];
  search.waiting.clear();
  search.isRunning = true;
  const hasFound = await search.load(ids).catch(() => {
    // The client has reported the error. They are asked for again, unless the member has left the workspace.
    for (const id of ids) if (search.asked.has(id)) search.waiting.add(id);
    return false;
  });
  // Old records name one deleted member after another: who scrolls through them must not load all members each time.
  search.pause = hasFound ? 0 : Math.min(search.pause * 2 || FIRST_PAUSE, LONGEST_PAUSE);
  search.next = Date.now() + search.pause;
  search.isRunning = false;
  schedule(search);
}

/** Call this when something was deleted or moved, so that it is requested again when something refers to it. */
export function forgetAsked(thing: MissingThing, id: string): void {
  searches.get(thing)?.asked.delete(id);
}

/** Call this when the member may see more than before: what was refused is requested again. */
export function askAgain(thing: MissingThing): void {
  const search = searches.get(thing);
  if (!search) return;
  for (const id of search.asked) search.waiting.add(id);
  Object.assign(search, { pause: 0, next: 0 });
  schedule(search);
}

function forgetAllAsked(): void {
  for (const search of searches.values()) {
    search.asked.clear();
    search.waiting.clear();
    Object.assign(search, { pause: 0, next: 0 });
  }
}
