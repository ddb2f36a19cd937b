import { makeAutoObservable } from 'mobx';
import { ColorThemeNames } from '@/model/colors/ColorThemeNames';
import { DEFAULT_LANGUAGE, DEFAULT_LOCALE } from '@/model/people/UserPreferencesModel';
import type {
  LanguageModel,
  SelectedLocaleModel,
  UserPreferencesModel,
} from '@/model/people/UserPreferencesModel';
import { randomUUID } from '@/platform/randomUUID';
import { isEqual } from '@/utils/lists';

/** The signed-in user's preferences, and the options of their pickers. */
export class UserPreferencesStore {
  preferences: UserPreferencesModel = {
    countries: [],
    languages: [],
    locales: [],
    themes: [],
    timezones: [],
  };
  selectedLanguage: LanguageModel = DEFAULT_LANGUAGE;
  selectedLocale: SelectedLocaleModel = DEFAULT_LOCALE;
  /** A screen shows picks that are not saved yet: what the platform holds must not replace them. */
  hasUnsavedPicks = false;
  colorSchemeName: ColorThemeNames = ColorThemeNames.light;
  /** Changes whenever the WebSocket has connected: observe it to subscribe again. */
  reUDID = randomUUID();

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  setPreferences(preferences: UserPreferencesModel) {
    this.preferences = preferences;
  }

  setSelectedLanguage(language: LanguageModel) {
    this.selectedLanguage = language;
  }

  setSelectedInitialLanguage(code: string | null | undefined, languages: LanguageModel[]) {
    const language = languages.find(({ value }) => value === code) ?? DEFAULT_LANGUAGE;
    // Loaded again after each reconnect: the same one must not render every date again.
    if (!isEqual(language, this.selectedLanguage)) this.selectedLanguage = language;
  }

  setSelectedLocale(locale: SelectedLocaleModel) {
    this.selectedLocale = locale;
  }

  setSelectedInitialLocale(code: string | null | undefined, locales: SelectedLocaleModel[]) {
    const locale = locales.find(({ value }) => value === code) ?? DEFAULT_LOCALE;
    if (!isEqual(locale, this.selectedLocale)) this.selectedLocale = locale;
  }

  setHasUnsavedPicks(hasPicks: boolean) {
    this.hasUnsavedPicks = hasPicks;
  }

  setColorSchemeName(name: ColorThemeNames) {
    this.colorSchemeName = name;
  }

  updateReUDID() {
    this.reUDID = randomUUID();
  }
}
