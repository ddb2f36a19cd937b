import { useEffect, useState } from 'react';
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
  const [loaded, setLoaded] = useState(() => library);
  useEffect(() => {
    if (loaded) return;
    let isGone = false;
    loadPhoneLibrary().then(
      (phoneLibrary) => {
        if (!isGone) setLoaded(phoneLibrary);
      },
      () => {
        // Offline, numbers stay as typed.
      },
    );
    return () => {
      isGone = true;
    };
  }, [loaded]);
  return loaded;
}
