import type { InAppUpdate } from './inAppUpdate';

/** Reloading the page gets the latest version. */
export const inAppUpdate: InAppUpdate = {
  isNeeded: async () => false,
  async start() {},
};
