import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';

/** How the member wants dates written. Call it inside an observer. */
export function useDateLocale() {
  // Months and weekdays are words of the interface language: the cell is drawn again when it changes.
  useTranslation();
  return useStores().userPreferencesStore.selectedLocale;
}
