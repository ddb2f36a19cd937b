import * as SecureStore from 'expo-secure-store';

export interface SecureStoreFacility {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  /** Whether a read failed only because the device is still locked: it is worth another try. */
  isTemporarilyLocked(error: unknown): boolean;
}

/** An app that a push has started before the first unlock must be able to read its tokens later. */
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

/** Encrypted entries: tokens. */
export const secureStore: SecureStoreFacility = {
  getItem: (key) => SecureStore.getItemAsync(key, options),
  setItem: (key, value) => SecureStore.setItemAsync(key, value, options),
  removeItem: (key) => SecureStore.deleteItemAsync(key, options),
  isTemporarilyLocked: (error) => error instanceof Error && /interaction is not allowed/i.test(error.message),
};
