import { makeAutoObservable } from 'mobx';
import { ColorThemeNames } from '@/model/colors/ColorThemeNames';
import { DEFAULT_LANGUAGE, DEFAULT_LOCALE } from '@/model/people/UserPreferencesModel';
import type {
  LanguageModel,
  SelectedLocaleModel,
  UserPreferencesModel,
} from '@/model/people/UserPreferencesModel';
import { randomUUID } from '@/platform/randomUUID';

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
    this.selectedLanguage = languages.find(({ value }) => value === code) ?? DEFAULT_LANGUAGE;
  }

  setSelectedLocale(locale: SelectedLocaleModel) {
    this.selectedLocale = locale;
  }

  setSelectedInitialLocale(code: string | null | undefined, locales: SelectedLocaleModel[]) {
    this.selectedLocale = locales.find(({ value }) => value === code) ?? DEFAULT_LOCALE;
  }

  setColorSchemeName(name: ColorThemeNames) {
    this.colorSchemeName = name;
  }

  updateReUDID() {
    this.reUDID = randomUUID();
  }
}
