import { makeAutoObservable } from 'mobx';
import { ColorThemeNames } from '@/model/colors/ColorThemeNames';
import { DEFAULT_LANGUAGE, DEFAULT_LOCALE } from '@/model/people/UserPreferencesModel';
import type {
  LanguageModel,
  SelectedLocaleModel,
  UserPreferencesModel,
} from '@/model/people/UserPreferencesModel';
import { randomUUID } from '@/platform/randomUUID';

/** How the signed-in person wants the app to look, and the choices that the pickers offer. */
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
  /** Renewed whenever the socket opens: whoever holds a subscription observes it and subscribes again. */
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
