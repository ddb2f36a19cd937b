import { getLocales } from 'expo-localization';

/** The language code of the device's preferred locale, without region or script. */
export function deviceLanguage(): string | undefined {
  return getLocales()[0]?.languageCode ?? undefined;
}

/** The two-letter code of the device's region. */
export function deviceRegion(): string | undefined {
  return getLocales()[0]?.regionCode ?? undefined;
}
