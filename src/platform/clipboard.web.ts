import type { ClipboardFacility } from './clipboard';

/** Pages without encryption have no `navigator.clipboard`: then these functions reject. */
export const clipboard: ClipboardFacility = {
  getText: async () => navigator.clipboard.readText(),
  setText: async (text) => navigator.clipboard.writeText(text),
};
