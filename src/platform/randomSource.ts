import * as Crypto from 'expo-crypto';

/** Polyfills `crypto.getRandomValues`, which devices lack; must run before its first use. */
export function installRandomSource(): void {
  const target = (globalThis.crypto ??= {} as typeof globalThis.crypto);
  target.getRandomValues ??= Crypto.getRandomValues as typeof target.getRandomValues;
  target.randomUUID ??= Crypto.randomUUID as typeof target.randomUUID;
}
