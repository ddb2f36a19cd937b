import { i18n } from './i18n';

/** Capitalizes each word of an English title. Other languages write titles as their texts have them. */
export function titleCase(title: string): string {
  if (!i18n.language.startsWith('en')) return title;
  return title.replace(/(^|[\s(])\p{Ll}/gu, (start) => start.toUpperCase());
}

/** A noun inside a sentence, which only German capitalizes. */
export function nounInSentence(noun: string): string {
  return i18n.language.startsWith('de') ? noun : noun.toLowerCase();
}
