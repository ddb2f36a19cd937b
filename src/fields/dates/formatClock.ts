import { i18n } from '@/i18n/i18n';
import { getStores } from '@/stores/getStores';
import { formatWallClock } from './formatWallClock';
import { getTimePattern, isTwelveHours } from './getDateFormat';
import type { WallClock } from './WallClock';

const hasTwelveHours = () => isTwelveHours(getStores().userPreferencesStore.selectedLocale);

/** The time of day as the member's region writes it: "2:30 PM" or "14:30". Call it in an observer. */
export function formatClock(reading: WallClock): string {
  return formatWallClock(reading, getTimePattern(hasTwelveHours()), i18n.language);
}

/** The same for a full hour: "2 PM" or "14". */
export function formatHour(reading: WallClock): string {
  return formatWallClock(reading, hasTwelveHours() ? 'h a' : 'HH', i18n.language);
}
