import { useToday } from '@/fields/dates/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';

/** The member's date format settings. */
export function useDateLocale() {
  // Dates of another year show it: at New Year, those of the old one begin to.
  useToday();
  // Subscribe to the interface language: months and weekdays are translated, so the cell must re-render when
  // it changes.
  useTranslation();
  return useStores().userPreferencesStore.selectedLocale;
}
