import * as Crypto from 'expo-crypto';

/** Gives the device's JavaScript the secure random values that it lacks; must run before any is asked for. */
export function installRandomSource(): void {
  const target = (globalThis.crypto ??= {} as typeof globalThis.crypto);
  target.getRandomValues ??= Crypto.getRandomValues as typeof target.getRandomValues;
  target.randomUUID ??= Crypto.randomUUID as typeof target.randomUUID;
}
