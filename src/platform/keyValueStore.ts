import AsyncStorage from '@react-native-async-storage/async-storage';
import { keepEntries } from './keepEntries';

export interface KeyValueStore {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}

/** Unencrypted entries on the device; keep no secrets here. */
export const keyValueStore: KeyValueStore = keepEntries({
  getItem: (key) => AsyncStorage.getItem(key),
  setItem: (key, value) => AsyncStorage.setItem(key, value),
  removeItem: (key) => AsyncStorage.removeItem(key),
});
