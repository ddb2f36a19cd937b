import { useStores } from '@/stores/useStores';
import { humanizeDuration } from './durations';

/** Formats durations in the member's language. */
export function useFormatTimeHumanizer() {
  const { selectedLanguage } = useStores().userPreferencesStore;
  return {
    formatTimeHumanizer: (
      seconds: number | string | null | undefined,
      style: string,
      durationFormat?: string | null,
    ) => humanizeDuration(seconds, style, durationFormat, selectedLanguage.value),
  };
}
