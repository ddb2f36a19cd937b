import { displayDateAgoFormat } from '@/fields/dates/relativeDates';
import { useMinute } from '@/fields/dates/useMinute';
import { useTranslation } from '@/i18n/useTranslation';
import { useStores } from '@/stores/useStores';

/** Returns a function that tells how long ago a moment was, in the member's language. */
export function useTimeText() {
  const { t } = useTranslation();
  useMinute();
  const { selectedLanguage } = useStores().userPreferencesStore;
  return (moment: string) => displayDateAgoFormat(moment, t, selectedLanguage);
}
