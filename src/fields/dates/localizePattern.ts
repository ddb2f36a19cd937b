import { getDateLocale } from '@/i18n/dateLocales';
import { forLanguage } from '@/i18n/forLanguage';

interface Customs {
  day?: string;
  /** Between the day, a written-out month and the year. */
  joint?: string;
  /** After the weekday. */
  pause?: string;
}

/** Where languages differ from "Friday, 1 May 2026". */
const customs: { readonly [language: string]: Customs | undefined } = {
  de: { day: 'd.' },
  es: { joint: " 'de' " },
  fr: { pause: ' ' },
  it: { pause: ' ' },
  nl: { pause: ' ' },
  pt: { joint: " 'de' " },
  sv: { pause: ' ' },
};

const known = new Map<string, string>();

function localize(pattern: string, language: string): string {
  const [month] = /^[\s,'EceiLMdoy]+$/.test(pattern) ? (/[LM]{3,}/.exec(pattern) ?? []) : [];
  if (!month || language.startsWith('en') || !getDateLocale(language)) return pattern;
  const [weekday] = /[Ecei]+/.exec(pattern) ?? [];
  const [hasDay, hasYear] = [pattern.includes('d'), pattern.includes('y')];
  if (/^(ja|zh)/.test(language)) {
    return [(hasYear ? 'yyyy年' : '') + (hasDay ? 'M月d日' : 'M月'), weekday].filter(Boolean).join(' ');
  }
  const { day = 'd', joint = ' ', pause = ', ' } = forLanguage(customs, language) ?? {};
  // In many languages a month has another form beside a day: "1 мая", but "май".
  const parts = [hasDay && day, hasDay ? month : month.replace(/M/g, 'L'), hasYear && 'yyyy'];
  return (weekday ? weekday + pause : '') + parts.filter(Boolean).join(month.length > 3 ? joint : ' ');
}

/**
 * Rearranges an English date-fns pattern with the name of a month, such as "MMM d, yyyy", in the order in which the
 * language writes dates. Other patterns stay as they are.
 */
export function localizePattern(pattern: string, language: string): string {
  const key = `${language} ${pattern}`;
  let localized = known.get(key);
  if (localized === undefined) known.set(key, (localized = localize(pattern, language)));
  return localized;
}
