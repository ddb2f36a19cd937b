import { keyValueStore } from './keyValueStore';
import { randomUUID } from './randomUUID';
import { secureStore } from './secureStore';

/** In the encrypted store, which all tabs share: the tab with the same id in its own storage may read it. */
const TEXT = 'tab-secret';
const OWNER = 'tab-secret-id';

/** A text to continue with after a reload of this browser tab. */
export const tabSecret = {
  async get(): Promise<string | null> {
    const id = await keyValueStore.getItem(OWNER);
    const text = id && (await secureStore.getItem(TEXT));
    return text && text.startsWith(id) ? text.slice(id.length) : null;
  },
  async set(text: string): Promise<void> {
    const id = randomUUID();
    await secureStore.setItem(TEXT, id + text);
    await keyValueStore.setItem(OWNER, id);
  },
  async remove(): Promise<void> {
    if (!(await keyValueStore.getItem(OWNER))) return;
    await keyValueStore.removeItem(OWNER);
    await secureStore.removeItem(TEXT);
  },
};
