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

type Entry = { value: string };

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
  /** What the platform holds: it differs from what is selected while a pick is not saved yet. */
  savedLanguage: LanguageModel = DEFAULT_LANGUAGE;
  savedLocale: SelectedLocaleModel = DEFAULT_LOCALE;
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
    const isPicked = this.isPicked(this.selectedLanguage, this.savedLanguage, language);
    this.savedLanguage = language;
    // Loaded again after each reconnect: the same one must not render every date again.
    if (!isPicked && !isEqual(language, this.selectedLanguage)) this.selectedLanguage = language;
  }

  setSelectedLocale(locale: SelectedLocaleModel) {
    this.selectedLocale = locale;
  }

  setSelectedInitialLocale(code: string | null | undefined, locales: SelectedLocaleModel[]) {
    const locale = locales.find(({ value }) => value === code) ?? DEFAULT_LOCALE;
    const isPicked = this.isPicked(this.selectedLocale, this.savedLocale, locale);
    this.savedLocale = locale;
    if (!isPicked && !isEqual(locale, this.selectedLocale)) this.selectedLocale = locale;
  }

  /** Whether the member has picked something else than the platform held, and holds now. */
  private isPicked(selected: Entry, saved: Entry, loaded: Entry): boolean {
    return this.hasUnsavedPicks && selected.value !== saved.value && selected.value !== loaded.value;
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
