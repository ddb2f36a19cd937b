export interface LanguageModel {
  label: string;
  value: string;
}

/** Formats of dates, times and money. */
export interface SelectedLocaleModel {
  value: string;
  label: string;
  currency_code: string;
  /** Whether the currency sign precedes the amount. */
  currency_before: boolean;
  date_format: string;
  local_date_format: string;
  time_format: string;
  local_time_format: string;
  first_day_of_week: number;
}

/** An option of a preference picker, such as a country or a time zone. */
export interface PreferenceChoice {
  label: string;
  value: string;
  [name: string]: unknown;
}

export interface UserPreferencesModel {
  countries: PreferenceChoice[];
  languages: LanguageModel[];
  locales: SelectedLocaleModel[];
  themes: PreferenceChoice[];
  timezones: PreferenceChoice[];
}

export const DEFAULT_LANGUAGE: LanguageModel = { label: 'English', value: 'en' };

export const DEFAULT_LOCALE: SelectedLocaleModel = {
  value: 'en-US',
  label: 'English (United States)',
  currency_code: 'USD',
  currency_before: true,
  date_format: 'MM/DD/YYYY',
  local_date_format: 'MM/DD/YYYY',
  time_format: '12h',
  local_time_format: '12h',
  first_day_of_week: 0,
};
