import * as SecureStore from 'expo-secure-store';
import { keepEntries } from './keepEntries';
import type { KeyValueStore } from './keyValueStore';

export interface SecureStoreFacility extends KeyValueStore {
  /** Whether a read failed only because the device is still locked, so that retrying makes sense. */
  isTemporarilyLocked(error: unknown): boolean;
}

/** A push message may start the app before the device is first unlocked: the tokens must be readable after that. */
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

/** Encrypted storage for tokens. */
export const secureStore: SecureStoreFacility = {
  ...keepEntries({
    getItem: (key) => SecureStore.getItemAsync(key, options),
    setItem: (key, value) => SecureStore.setItemAsync(key, value, options),
    removeItem: (key) => SecureStore.deleteItemAsync(key, options),
  }),
  isTemporarilyLocked: (error) => error instanceof Error && /interaction is not allowed/i.test(error.message),
};
