import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';

/** The member's date format settings. */
export function useDateLocale() {
  // Subscribe to the interface language: months and weekdays are translated, so the cell must re-render when
  // it changes.
  useTranslation();
  return useStores().userPreferencesStore.selectedLocale;
}
