import { installRandomSource } from './randomSource';

// Stores ask for an id while they are built, which is before the app's own start-up code runs.
installRandomSource();

export function randomUUID(): string {
  return globalThis.crypto.randomUUID();
}
