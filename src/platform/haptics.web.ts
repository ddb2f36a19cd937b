import type { HapticsFacility } from './haptics';

export const haptics: HapticsFacility = {
  select: () => void globalThis.navigator?.vibrate?.(10),
  vibrate: (milliseconds) => void globalThis.navigator?.vibrate?.(milliseconds),
};
