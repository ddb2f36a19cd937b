import { useEffect, useState } from 'react';
import { quietly } from '@/api/api';
import { UserPreferencesService } from '@/api/UserPreferencesService';
import { UserProfileProviderImplementation } from '@/api/UserProfileProviderImplementation';
import { UserProfileService } from '@/api/UserProfileService';
import { i18n } from '@/i18n/i18n';
import type { UserData } from '@/model/people/MemberModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { getChanges } from '@/utils/getChanges';
import { useLeaveGuard } from '../useLeaveGuard';

/**
 * The language and formats, which apply as soon as they are chosen, so that the member sees them; leaving without
 * saving puts the old ones back. Call it in an observer.
 */
export function useGeneralPreferences() {
  const { userPreferencesStore: store } = useStores();
  const { selectedLanguage: language, selectedLocale: locale, savedLanguage, savedLocale } = store;
  /** The platform may have stored what a failed save has sent. So what is set back after it is a change too. */
  const [hasFailed, setHasFailed] = useState(false);
  const isPreferencesChanged =
    hasFailed || language.value !== savedLanguage.value || locale.value !== savedLocale.value;

  /** Shows what is saved, also where one of these steps fails. */
  const showSaved = async (user: UserData) => {
    try {
      await i18n.changeLanguage(language.value);
      await UserProfileProviderImplementation.save(user);
      const preferences = await UserPreferencesService.get(language.value, quietly);
      store.setPreferences(preferences);
      // The names of the formats are now in the new language.
      store.setSelectedInitialLocale(user.locale, preferences.locales);
    } catch (error) {
      void ErrorReportingService.captureException(error);
    }
  };

  const save = async (): Promise<boolean> => {
    const isSaved = await withBusy(async () => {
      // Another device may have changed the other one.
      const before = { locale: savedLocale.value, language: savedLanguage.value };
      const user = await UserProfileService.patch(
        getChanges(hasFailed ? {} : before, { locale: locale.value, language: language.value }),
      );
      store.setSelectedInitialLanguage(language.value, [language]);
      store.setSelectedInitialLocale(locale.value, [locale]);
      await showSaved(user);
      return true;
    });
    setHasFailed(!isSaved);
    return isSaved === true;
  };

  useEffect(() => {
    store.setHasUnsavedPicks(isPreferencesChanged);
    return () => store.setHasUnsavedPicks(false);
  }, [store, isPreferencesChanged]);

  const leave = useLeaveGuard({
    hasChanges: isPreferencesChanged,
    save,
    leavesAfterSaving: true,
    discard() {
      store.setSelectedLanguage(savedLanguage);
      store.setSelectedLocale(savedLocale);
    },
  });

  return {
    isPreferencesChanged,
    async saveUserPreferences() {
      if (await save()) leave();
    },
  };
}
