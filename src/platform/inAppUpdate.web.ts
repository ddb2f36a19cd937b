import type { InAppUpdate } from './inAppUpdate';

/** A page is new each time it is loaded. */
export const inAppUpdate: InAppUpdate = {
  isNeeded: async () => false,
  async start() {},
};
