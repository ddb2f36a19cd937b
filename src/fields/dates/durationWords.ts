import { forLanguage } from '@/i18n/forLanguage';

const durationUnits = ['days', 'hours', 'minutes', 'seconds'] as const;
export type DurationUnit = (typeof durationUnits)[number];
export type DurationStyle = 'compact' | 'standard' | 'long';

/** Words for days, hours, minutes and seconds; the form after a "/" is the plural. */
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
    long: ['Tag/Tage', 'Stunde/Std', 'Minute/Minuten', 'Sekunde/Sekunden'],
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
    standard: ['j', 'hr/hres', 'min/minutes', 'sec/secs'],
    long: ['jour/jours', 'heure/heures', 'minute/minutes', 'seconde/secondes'],
  },
  hi: {
    compact: ['j', 'h', 'm', 'सेकंड'],
    standard: ['d', 'घंटा/बजे', 'मिनट', 'सेकेंड'],
    long: ['दिन', 'घंटा/बजे', 'मिनट', 'सेकेंड'],
  },
  it: {
    compact: ['g', 'h', 'm', 's'],
    standard: ['g', 'hr', 'min', 'sec'],
    long: ['giorno/giorni', 'ora/ore', 'minuto/minuti', 'secondo/secondi'],
  },
  ja: {
    compact: ['日', '時間', '分', '秒'],
    standard: ['日', '時間', '分', '秒'],
    long: ['日', '時間', '分', '秒'],
  },
  nl: {
    compact: ['d', 'u', 'm', 's'],
    standard: ['d', 'uur', 'min', 'sec/secs'],
    long: ['dag/dagen', 'uur/uren', 'minuut/minuten', 'seconde/seconden'],
  },
  pl: {
    compact: ['d', 'godz.', 'm', 's'],
    standard: ['d', 'godz.', 'min.', 'sek'],
    long: ['dzień/dni', 'godz.', 'minuta/minuty', 'sekunda/sekundy'],
  },
  pt: {
    compact: ['d', 'h', 'm', 's'],
    standard: ['d', 'hr/horas', 'min', 'segundo/segundos'],
    long: ['dia/dias', 'hora/horas', 'minuto/minutos', 'segundo/segundos'],
  },
  ro: {
    compact: ['z', 'h', 'm', 's'],
    standard: ['z', 'oră/ore', 'min', 'secundă/secunde'],
    long: ['zi/zile', 'oră/ore', 'minut/minute', 'secundă/secunde'],
  },
  ru: {
    compact: ['д', 'ч', 'м', 'с'],
    standard: ['д', 'ч', 'мин.', 'сек'],
    long: ['день/дни', 'час/часы', 'минута/минуты', 'секунда/секунд'],
  },
  sv: {
    compact: ['d', 't', 'm', 's'],
    standard: ['d', 'tim/timmar', 'min', 'sek'],
    long: ['dag/dagar', 'timme/timmar', 'minut/minuter', 'sekund/sekunder'],
  },
  uk: {
    compact: ['д', 'ч', 'м', 'с'],
    standard: ['д', 'год', 'хв', 'с'],
    long: ['день/дні', 'година/годин', 'хвилина/хвилин', 'секунда/секунд'],
  },
  zh: {
    compact: ['天', '时', '分', '秒'],
    standard: ['天', '小时', '分钟', '秒'],
    long: ['天', '小时', '分钟', '秒'],
  },
};

/** Additional words that are accepted as input. */
const typedWords: Record<DurationUnit, string> = {
  days: 'd д g day days ден дни дня дней дні днів jour j T Tage tage giorno dag dagen dzień zi z zile день день. día dagar दिन 日',
  hours:
    'ч hr h hours hrs час часа часов heures hres Std Stunden stunden ore oră u uur uren godz godz. horas часы t timmar timme год годин година години घंटे बजे 時間',
  minutes:
    'мин min minuten Minuten minutes mins m минути minuti minuut minuty min. minute м мин. минуты minutos минута минут minuter хв хвилин хвилина хвилини मिनट 分',
  seconds:
    's c secs seconds second sec сек секунда секунди секунды sekunden secondes secondi seconden sekundy sek segundos secunde secundă секунд sekunder सेकंड 秒',
};

/** The unit of each word; case-sensitive. */
export const unitOfWord = new Map<string, DurationUnit>();
durationUnits.forEach((unit, index) => {
  typedWords[unit].split(' ').forEach((word) => unitOfWord.set(word, unit));
  for (const styles of Object.values(words)) {
    for (const style of Object.values(styles ?? {})) {
      style[index]?.split('/').forEach((word) => unitOfWord.set(word, unit));
    }
  }
});

export type UnitWords = Record<DurationUnit, (count: number) => string>;

/** The unit words for a language and a display format; undefined when there are none. */
export function formatDurationTime(language: string, style: string): UnitWords | undefined {
  const found = forLanguage(words, language)?.[style as DurationStyle];
  if (!found) return undefined;
  const wordFor = (text: string) => {
    const [one = '', other = one] = text.split('/');
    return (count: number) => (count === 1 ? one : other);
  };
  const [days, hours, minutes, seconds] = found;
  return { days: wordFor(days), hours: wordFor(hours), minutes: wordFor(minutes), seconds: wordFor(seconds) };
}
