import type { Network } from './network';
import { settings } from './settings';

/** A machine without a network still reaches a platform that runs on it: then only asking helps. */
async function canReachPlatform(): Promise<boolean> {
  try {
    await fetch(settings.baseURL, { method: 'HEAD', mode: 'no-cors', cache: 'no-store' });
    return true;
  } catch {
    return false;
  }
}

const listeners = new Set<() => void>();

export const network: Network = {
  async isOffline() {
    return navigator.onLine ? false : !(await canReachPlatform());
  },
  onMayHaveChanged(listener) {
    const onVisibility = () => {
      if (document.visibilityState === 'visible') listener();
    };
    listeners.add(listener);
    window.addEventListener('online', listener);
    document.addEventListener('visibilitychange', onVisibility);
    return () => {
      listeners.delete(listener);
      window.removeEventListener('online', listener);
      document.removeEventListener('visibilitychange', onVisibility);
    };
  },
  /** No page may open the system's settings; a member who has been there by themselves wants a new answer. */
  async openSettings() {
    for (const listener of listeners) listener();
  },
};
