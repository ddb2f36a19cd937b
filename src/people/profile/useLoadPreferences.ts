import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { UserPreferencesService } from '@/api/UserPreferencesService';
import { UserProfileService } from '@/api/UserProfileService';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useStores } from '@/stores/useStores';
import { useLatest } from '@/utils/useLatest';

/** Loads the member's language and formats, and the lists to choose them from, once per visit of the profile. */
export function useLoadPreferences(): void {
  const { userPreferencesStore: store } = useStores();
  const navigation = useLatest(useNavigation());
  useEffect(() => {
    const { selectedLanguage, selectedLocale } = store;
    const load = async () => {
      const user = await UserProfileService.get();
      const preferences = await UserPreferencesService.get(selectedLanguage.value);
      store.setPreferences(preferences);
      // The member may have chosen others in the meantime, or be choosing now.
      const isUntouched =
        store.selectedLanguage === selectedLanguage && store.selectedLocale === selectedLocale;
      if (!isUntouched || !navigation.current.isFocused()) return;
      store.setSelectedInitialLanguage(user.language, preferences.languages);
      store.setSelectedInitialLocale(user.locale, preferences.locales);
    };
    load().catch(ErrorReportingService.captureException);
  }, [store, navigation]);
}
