import { forLanguage } from '@/i18n/forLanguage';
import { lookUp } from '@/utils/lookUp';

const durationUnits = ['days', 'hours', 'minutes', 'seconds'] as const;
export type DurationUnit = (typeof durationUnits)[number];
export type DurationStyle = 'compact' | 'standard' | 'long';

/**
 * Words for days, hours, minutes and seconds, with their plural after a "/". Where languages have one more plural, the
 * second form follows a few ("2 дня") and the third one the other numbers ("5 дней").
 */
type Words = readonly [string, string, string, string];

const words: { readonly [language: string]: Readonly<Record<DurationStyle, Words>> | undefined } = {
  bg: {
    compact: ['д', 'ч', 'мин', 'с'],
    standard: ['д', 'ч/часа', 'мин', 'сек'],
    long: ['ден/дни', 'час/часа', 'минута/минути', 'секунда/секунди'],
  },
  de: {
    compact: ['T', 'h', 'min', 's'],
    standard: ['T', 'Std', 'min', 's'],
    long: ['Tag/Tage', 'Stunde/Stunden', 'Minute/Minuten', 'Sekunde/Sekunden'],
  },
  en: {
    compact: ['d', 'h', 'm', 's'],
    standard: ['d', 'hr/hrs', 'min/mins', 'sec/secs'],
    long: ['day/days', 'hour/hours', 'minute/minutes', 'second/seconds'],
  },
  es: {
    compact: ['d', 'h', 'm', 's'],
    standard: ['d', 'hora/horas', 'min/minutos', 'segundo/segundos'],
    long: ['día/días', 'hora/horas', 'minuto/minutos', 'segundo/segundos'],
  },
  fr: {
    compact: ['j', 'h', 'm', 's'],
    standard: ['j', 'h', 'min', 's'],
    long: ['jour/jours', 'heure/heures', 'minute/minutes', 'seconde/secondes'],
  },
  hi: {
    compact: ['दि', 'घं', 'मि', 'से'],
    standard: ['दिन', 'घंटा/घंटे', 'मिनट', 'सेकंड'],
    long: ['दिन', 'घंटा/घंटे', 'मिनट', 'सेकंड'],
  },
  it: {
    compact: ['g', 'h', 'm', 's'],
    standard: ['g', 'h', 'min', 's'],
    long: ['giorno/giorni', 'ora/ore', 'minuto/minuti', 'secondo/secondi'],
  },
  ja: {
    compact: ['日', '時間', '分', '秒'],
    standard: ['日', '時間', '分', '秒'],
    long: ['日', '時間', '分', '秒'],
  },
  nl: {
    compact: ['d', 'u', 'm', 's'],
    standard: ['d', 'uur', 'min', 'sec'],
    long: ['dag/dagen', 'uur/uren', 'minuut/minuten', 'seconde/seconden'],
  },
  pl: {
    compact: ['d', 'godz.', 'm', 's'],
    standard: ['d', 'godz.', 'min.', 'sek'],
    long: ['dzień/dni', 'godzina/godziny/godzin', 'minuta/minuty/minut', 'sekunda/sekundy/sekund'],
  },
  pt: {
    compact: ['d', 'h', 'm', 's'],
    standard: ['d', 'h', 'min', 's'],
    long: ['dia/dias', 'hora/horas', 'minuto/minutos', 'segundo/segundos'],
  },
  ro: {
    compact: ['z', 'h', 'm', 's'],
    standard: ['z', 'oră/ore', 'min', 's'],
    long: ['zi/zile/de zile', 'oră/ore/de ore', 'minut/minute/de minute', 'secundă/secunde/de secunde'],
  },
  ru: {
    compact: ['д', 'ч', 'м', 'с'],
    standard: ['д', 'ч', 'мин.', 'сек'],
    long: ['день/дня/дней', 'час/часа/часов', 'минута/минуты/минут', 'секунда/секунды/секунд'],
  },
  sv: {
    compact: ['d', 't', 'm', 's'],
    standard: ['d', 'tim/timmar', 'min', 'sek'],
    long: ['dag/dagar', 'timme/timmar', 'minut/minuter', 'sekund/sekunder'],
  },
  uk: {
    compact: ['д', 'год', 'хв', 'с'],
    standard: ['д', 'год', 'хв', 'с'],
    long: ['день/дні/днів', 'година/години/годин', 'хвилина/хвилини/хвилин', 'секунда/секунди/секунд'],
  },
  zh: {
    compact: ['天', '小时', '分', '秒'],
    standard: ['天', '小时', '分钟', '秒'],
    long: ['天', '小时', '分钟', '秒'],
  },
};

/**
 * What members type for days, hours, minutes and seconds: all grammatical numbers, common abbreviations, and
 * spellings without accents. The words of every language are accepted in all of them.
 */
const typedWords: { readonly [language: string]: Words } = {
  bg: ['ден/дена/дни/д', 'час/часа/часове/ч', 'минута/минути/мин/м', 'секунда/секунди/сек/с'],
  de: [
    'Tag/Tage/Tagen/tag/tage/tagen',
    'Stunde/Stunden/stunde/stunden/Std/std',
    'Minute/Minuten/minute/minuten/Min/min',
    'Sekunde/Sekunden/sekunde/sekunden/Sek/sek',
  ],
  en: ['day/days/d', 'hour/hours/hr/hrs/h', 'minute/minutes/min/mins/m', 'second/seconds/sec/secs/s'],
  es: ['día/días/dia/dias', 'hora/horas/hr/hrs', 'minuto/minutos', 'segundo/segundos/seg/segs'],
  fr: ['jour/jours/j', 'heure/heures/hres', 'minute/minutes/mn', 'seconde/secondes'],
  hi: ['दिन/दिनों', 'घंटा/घंटे/घंटों/घण्टा/घण्टे/घण्टों/बजे', 'मिनट/मिनटों', 'सेकंड/सेकंडों/सेकेंड/सेकेंडों/सेकण्ड/सेकेण्ड'],
  it: ['giorno/giorni/g/gg', 'ora/ore', 'minuto/minuti', 'secondo/secondi'],
  ja: ['日/日間', '時間/時', '分/分間', '秒/秒間'],
  nl: ['dag/dagen', 'uur/uren/u', 'minuut/minuten', 'seconde/seconden'],
  pl: [
    'dzień/dni/dnia/dzien',
    'godzina/godziny/godzin/godzinę/godzine/godz',
    'minuta/minuty/minut/minutę/minute',
    'sekunda/sekundy/sekund/sekundę/sekunde',
  ],
  pt: ['dia/dias', 'hora/horas', 'minuto/minutos', 'segundo/segundos'],
  ro: ['zi/zile/z', 'oră/ore/ora', 'minut/minute', 'secundă/secunde/secunda'],
  ru: [
    'день/дня/дней/дни/дн/сутки/суток',
    'час/часа/часов/часы',
    'минута/минуты/минут/минуту',
    'секунда/секунды/секунд/секунду/c', // the Latin letter, which looks the same
  ],
  sv: ['dag/dagar/dygn', 'timme/timmar/tim/t', 'minut/minuter', 'sekund/sekunder'],
  uk: [
    'день/дня/дні/днів/доба/доби/діб/добу',
    'година/години/годин/годину/год',
    'хвилина/хвилини/хвилин/хвилину/хв',
    'секунда/секунди/секунд/секунду',
  ],
  zh: ['天/日', '小时/个小时/时/钟头/个钟头', '分钟/分', '秒/秒钟'],
};

/**
 * Words that a unit of another language would be taken for: "1 год" is an hour in Ukrainian, but a year in Russian.
 * Undefined for longer periods, which are no units here.
 */
const ownMeanings: { readonly [language: string]: { readonly [word: string]: DurationUnit | undefined } } = {
  bg: { година: undefined, години: undefined },
  de: { t: 'days' },
  pl: { g: 'hours' },
  ru: { год: undefined },
};

const withoutDot = (word: string) => word.replace(/\.$/, '');

const unitOfWord = new Map<string, DurationUnit>();
const shownWords = Object.values(words).flatMap((styles) => Object.values(styles ?? {}));
for (const language of [...shownWords, ...Object.values(typedWords)]) {
  language.forEach((forms, index) => {
    forms.split('/').forEach((word) => unitOfWord.set(withoutDot(word), durationUnits[index]!));
  });
}

const unitOfLowerCase = new Map([...unitOfWord].map(([word, unit]) => [word.toLowerCase(), unit]));

/**
 * The unit that a word stands for: in the given language, or else in any. Abbreviations may end with a dot. Dictation
 * capitalizes words: only single letters are case-sensitive, because "T" and "t" are days and hours.
 */
export function getUnitOfWord(text: string, language: string): DurationUnit | undefined {
  const word = withoutDot(text);
  const own = forLanguage(ownMeanings, language);
  if (own && Object.hasOwn(own, word.toLowerCase())) return own[word.toLowerCase()];
  return unitOfWord.get(word) ?? (word.length > 1 ? unitOfLowerCase.get(word.toLowerCase()) : undefined);
}

export type UnitWords = Record<DurationUnit, (count: number) => string>;

/** The place of the form that follows a number. */
function getPluralForm(count: number, language: string): number {
  const [tens, ones] = [count % 100, count % 10];
  if (/^(ru|uk)/.test(language) ? ones === 1 && tens !== 11 : count === 1) return 0;
  const isFew = language.startsWith('ro')
    ? tens < 20 && (tens > 0 || count === 0)
    : ones > 1 && ones < 5 && (tens < 10 || tens > 20);
  return isFew ? 1 : 2;
}

/** The unit words for a language and a display format; undefined when there are none. */
export function formatDurationTime(language: string, style: string): UnitWords | undefined {
  const styles = forLanguage(words, language);
  const found = styles && lookUp(styles, style);
  if (!found) return undefined;
  const wordFor = (text: string) => {
    const forms = text.split('/');
    return (count: number) => forms[getPluralForm(count, language)] ?? forms.at(-1)!;
  };
  const [days, hours, minutes, seconds] = found;
  return { days: wordFor(days), hours: wordFor(hours), minutes: wordFor(minutes), seconds: wordFor(seconds) };
}
