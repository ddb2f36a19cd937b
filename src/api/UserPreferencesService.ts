/*
 * Loads the option lists for the preference pickers in one request and repairs them, so that a
 * faulty list or locale does not cost the user the other options.
 */
import * as v from 'valibot';
import { DEFAULT_LOCALE, type UserPreferencesModel } from '@/model/people/UserPreferencesModel';
import { type AlertOption, api } from './api';
import { Endpoint } from './Endpoint';
import { orElse, readBody, Text, validItems } from './repairs';

/**
 * The value has no substitute, because it is what gets stored when the option is picked; an option
 * without a string value is therefore invalid.
 */
const Choice = v.looseObject({ label: Text, value: v.string() });
const choices = orElse(validItems(Choice), []);
/**
 * Each format setting of a locale falls back on its own. A locale that lacks only
 * first_day_of_week takes that number from DEFAULT_LOCALE and keeps its other settings.
 */
const Preferences = v.looseObject({
  countries: choices,
  languages: choices,
  locales: orElse(
    validItems(
      v.looseObject({
        ...Choice.entries,
        currency_code: orElse(v.string(), DEFAULT_LOCALE.currency_code),
        currency_before: orElse(v.boolean(), DEFAULT_LOCALE.currency_before),
        date_format: orElse(v.string(), DEFAULT_LOCALE.date_format),
        local_date_format: orElse(v.string(), DEFAULT_LOCALE.local_date_format),
        time_format: orElse(v.string(), DEFAULT_LOCALE.time_format),
        local_time_format: orElse(v.string(), DEFAULT_LOCALE.local_time_format),
        first_day_of_week: orElse(v.number(), DEFAULT_LOCALE.first_day_of_week),
      }),
    ),
    [],
  ),
  themes: choices,
  timezones: choices,
});

export class UserPreferencesService {
  /** The options of the preference pickers, with labels in the given language. */
  static async get(language: string, alerts?: AlertOption): Promise<UserPreferencesModel> {
    const headers = { 'Accept-Language': language };
    return readBody(Preferences, (await api.get(Endpoint.USER_PREFERENCES, { headers, ...alerts })).data);
  }
}
