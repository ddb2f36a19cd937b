import { i18n } from './i18n';
import { findTable } from './translate';

// What the tables cannot hold: the rules for texts that are put together while the app runs.

/** Whether the interface is in English, also because there are no texts in the member's language. */
export const isEnglish = (): boolean => (findTable(i18n.language) ?? 'en') === 'en';

/** A text that others provide in English only, such as the platform's name for a comparison: other languages have their own. */
export const ownText = (english: string, key: string | undefined): string =>
  key && !isEnglish() ? i18n.t(key) : english;

/** What screen readers say for an icon. Icons have English names; in other languages they are numbered in their group. */
export const getIconLabel = (icon: string, group: string, index: number): string =>
  isEnglish() ? icon.replaceAll('-', ' ') : `${group} ${index + 1}`;

/** Capitalizes each word of an English title. Other languages write titles as their texts have them. */
export function titleCase(title: string): string {
  if (!isEnglish()) return title;
  return title.replace(/(^|[\s(])\p{Ll}/gu, (start) => start.toUpperCase());
}

const NO_BREAK_SPACE = '\u00A0';
const marks: Record<string, { question: string; label: string } | undefined> = {
  es: { question: '¿*?', label: '*:' },
  fr: { question: `*${NO_BREAK_SPACE}?`, label: `*${NO_BREAK_SPACE}:` },
  ja: { question: '*？', label: '*：' },
  zh: { question: '*？', label: '*：' },
};

function punctuate(text: string, mark: 'question' | 'label', usual: string): string {
  const pattern = marks[i18n.language.slice(0, 2)]?.[mark] ?? usual;
  return pattern.replace('*', () => text);
}

export const asQuestion = (text: string) => punctuate(text, 'question', '*?');

/** The text in front of a value: "Strength:". */
export const asLabel = (text: string) => punctuate(text, 'label', '*:');
