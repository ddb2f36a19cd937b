import { installRandomSource } from './randomSource';

// Import the polyfill here: stores create IDs in their constructors, before the app's start-up code runs.
installRandomSource();

export function randomUUID(): string {
  return globalThis.crypto.randomUUID();
}
