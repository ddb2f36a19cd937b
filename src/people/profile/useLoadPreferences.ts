import { useEffect } from 'react';
import { UserPreferencesService } from '@/api/UserPreferencesService';
import { UserProfileService } from '@/api/UserProfileService';
import { i18n } from '@/i18n/i18n';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useStores } from '@/stores/useStores';

/** Loads the member's language and formats, and the lists to choose them from, once per visit of the profile. */
export function useLoadPreferences(): void {
  const { userPreferencesStore: store } = useStores();
  useEffect(() => {
    const { savedLanguage, savedLocale } = store;
    const load = async () => {
      const user = await UserProfileService.get();
      const preferences = await UserPreferencesService.get(store.selectedLanguage.value);
      store.setPreferences(preferences);
      // The member may have saved others in the meantime.
      if (store.savedLanguage !== savedLanguage || store.savedLocale !== savedLocale) return;
      store.setSelectedInitialLanguage(user.language, preferences.languages);
      store.setSelectedInitialLocale(user.locale, preferences.locales);
      // The language may have been changed on another device. Dates follow the line above, the texts only this one.
      await i18n.changeLanguage(user.language ?? '');
    };
    load().catch(ErrorReportingService.captureException);
  }, [store]);
}
