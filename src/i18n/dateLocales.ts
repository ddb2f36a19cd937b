import type { Locale } from 'date-fns';
import { bg } from 'date-fns/locale/bg';
import { de } from 'date-fns/locale/de';
import { enUS } from 'date-fns/locale/en-US';
import { es } from 'date-fns/locale/es';
import { fr } from 'date-fns/locale/fr';
import { hi } from 'date-fns/locale/hi';
import { it } from 'date-fns/locale/it';
import { ja } from 'date-fns/locale/ja';
import { nl } from 'date-fns/locale/nl';
import { pl } from 'date-fns/locale/pl';
import { pt } from 'date-fns/locale/pt';
import { ro } from 'date-fns/locale/ro';
import { ru } from 'date-fns/locale/ru';
import { sv } from 'date-fns/locale/sv';
import { uk } from 'date-fns/locale/uk';
import { zhCN } from 'date-fns/locale/zh-CN';
import { forLanguage } from './forLanguage';

/** In dates, date-fns writes days of the month as ordinals: "27-е грудня", or with Devanagari digits. */
const withPlainDays = (locale: Locale): Locale => ({
  ...locale,
  localize: { ...locale.localize, ordinalNumber: String },
});

/**
 * The date-fns locale of each interface language. They are functions because of the devices: there, an import runs when it
 * is first used, and members need one language only.
 */
export const dateLocales: { readonly [language: string]: (() => Locale) | undefined } = {
  en: () => enUS,
  bg: () => bg,
  fr: () => fr,
  de: () => de,
  it: () => it,
  nl: () => nl,
  pt: () => pt,
  ru: () => ru,
  es: () => es,
  sv: () => sv,
  uk: () => withPlainDays(uk),
  zh: () => zhCN,
  hi: () => ({
    ...withPlainDays(hi),
    // Ages come in Devanagari digits from date-fns, beside dates and figures in the usual ones.
    formatDistance: (...age) =>
      hi.formatDistance(...age).replace(/[०-९]/g, (digit) => String(digit.charCodeAt(0) - '०'.charCodeAt(0))),
  }),
  pl: () => ({
    ...pl,
    // date-fns writes "this Friday", also when it is over.
    formatRelative: (token, ...dates) =>
      token === 'lastWeek' ? "eeee 'o' p" : pl.formatRelative(token, ...dates),
  }),
  ro: () => ({
    ...ro,
    // From 20 on, Romanian puts "de" after a number: "21 de zile".
    formatDistance: (...age) => ro.formatDistance(...age).replace(/(\d*[2-9]\d|\d+00)(?= )/, '$1 de'),
  }),
  ja: () => ({
    ...ja,
    // date-fns writes "last week's Thursday", also when it is a Thursday of this week.
    formatRelative: (token, ...dates) =>
      token === 'lastWeek' ? 'eeeeのp' : ja.formatRelative(token, ...dates),
  }),
};

/** Undefined, for which date-fns takes English, when the language is not known. */
export const getDateLocale = (language: string) => forLanguage(dateLocales, language)?.();
