const languages = {
  en: 'English',
  bg: 'Български',
  de: 'Deutsch',
  es: 'Español',
  fr: 'Français',
  hi: 'हिन्दी',
  it: 'Italiano',
  ja: '日本語',
  nl: 'Nederlands',
  pl: 'Polski',
  pt: 'Português',
  ro: 'Română',
  ru: 'Русский',
  sv: 'Svenska',
  uk: 'Українська',
  'zh-hans': '简体中文',
};

/** As choices, by their own names. */
export const languageOptions = Object.entries(languages).map(([value, label]) => ({ label, value }));

const locales: [code: string, currency: string, dates: string, clock: '12h' | '24h', firstDay: number][] = [
  ['en-US', 'USD', 'MM/DD/YYYY', '12h', 0],
  ['en-GB', 'GBP', 'DD/MM/YYYY', '24h', 1],
  ['en-CA', 'CAD', 'YYYY-MM-DD', '12h', 0],
  ['en-AU', 'AUD', 'DD/MM/YYYY', '12h', 1],
  ['de-DE', 'EUR', 'DD.MM.YYYY', '24h', 1],
  ['fr-FR', 'EUR', 'DD/MM/YYYY', '24h', 1],
  ['es-ES', 'EUR', 'DD/MM/YYYY', '24h', 1],
  ['it-IT', 'EUR', 'DD/MM/YYYY', '24h', 1],
  ['nl-NL', 'EUR', 'DD-MM-YYYY', '24h', 1],
  ['pl-PL', 'PLN', 'DD.MM.YYYY', '24h', 1],
  ['sv-SE', 'SEK', 'YYYY-MM-DD', '24h', 1],
  ['ja-JP', 'JPY', 'YYYY/MM/DD', '24h', 0],
];

const countryCodes = [
  'US',
  'CA',
  'GB',
  'DE',
  'FR',
  'ES',
  'IT',
  'NL',
  'PL',
  'SE',
  'AU',
  'IN',
  'JP',
  'BR',
  'UA',
];

/** The first language that the app has, for a newcomer whose browser asks for "fi-FI,de;q=0.9,en;q=0.8": "de". */
export function knownLanguage(acceptLanguage = ''): string {
  const known = Object.keys(languages);
  const asked = acceptLanguage.toLowerCase().split(',');
  return (
    asked
      .map((entry) => entry.trim().split(/[-;]/)[0])
      .map((language) => known.find((code) => code.split('-')[0] === language))
      .find(Boolean) ?? 'en'
  );
}

/** How a locale writes dates and times, such as "DD/MM/YYYY" and "24h"; as in the United States when it is unknown. */
export function writingOf(locale: string) {
  const [, , dates, clock] = locales.find(([code]) => code === locale) ?? locales[0]!;
  return { dates, clock };
}

/** The first region that a newcomer's browser asks for, or else one of the same language. */
export function knownLocale(acceptLanguage = ''): string {
  const codes = locales.map(([code]) => code);
  const found = acceptLanguage.split(',').map((entry) => {
    const [language, region] = entry.trim().split(';')[0]!.split('-');
    return (
      codes.find((code) => region && code.endsWith(`-${region.toUpperCase()}`)) ??
      codes.find((code) => code.startsWith(`${language}-`))
    );
  });
  return found.find(Boolean) ?? 'en-US';
}

/** The time zone by its name; UTC for one that only newer devices know, since every filter and title needs its clock. */
export function knownTimeZone(name: unknown): string {
  const timeZone = String(name);
  try {
    Intl.DateTimeFormat('en', { timeZone });
    return timeZone;
  } catch {
    return 'UTC';
  }
}

/** The options of the profile settings, in the given language. */
export function preferences(acceptLanguage: string) {
  const asked = /^[a-z]{2}(?![a-z])/i.exec(acceptLanguage)?.[0] ?? 'en';
  const name = (type: 'language' | 'region', code: string) =>
    new Intl.DisplayNames([asked, 'en'], { type }).of(code) ?? code;
  const capitalized = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);
  return {
    countries: countryCodes.map((value) => ({ label: name('region', value), value })),
    languages: languageOptions,
    locales: locales.map(([value, currency_code, date_format, time_format, first_day_of_week]) => ({
      value,
      label: capitalized(name('language', value)),
      currency_code,
      currency_before: value.startsWith('en'),
      date_format,
      local_date_format: date_format,
      time_format,
      local_time_format: time_format,
      first_day_of_week,
    })),
    themes: ['system', 'light', 'dark'].map((value) => ({ label: capitalized(value), value })),
    timezones: ['UTC', ...Intl.supportedValuesOf('timeZone')].map((value) => ({
      label: value.replaceAll('_', ' '),
      value,
    })),
  };
}
