import { getLocales } from 'expo-localization';

/** The language of the first of the device's preferred locales, without region or script. */
export function deviceLanguage(): string | undefined {
  return getLocales()[0]?.languageCode ?? undefined;
}
