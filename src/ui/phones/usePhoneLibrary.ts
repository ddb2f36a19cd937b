import { useLoad } from '../hooks/useLoad';
import type * as phoneNumbers from './phoneNumbers';

type PhoneLibrary = typeof phoneNumbers;

let library: PhoneLibrary | undefined;

/** Loaded lazily: the library is large, and most screens show no phone numbers. */
export async function loadPhoneLibrary(): Promise<PhoneLibrary> {
  library ??= await import('./phoneNumbers');
  return library;
}

/** Undefined until the library has loaded. */
export function usePhoneLibrary(): PhoneLibrary | undefined {
  // Offline, numbers stay as typed.
  useLoad(library ? undefined : 'phones', () => loadPhoneLibrary().catch(() => undefined));
  return library;
}
