import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { getTextColorOn } from '@/ui/theme/colors';
import { useTheme } from '@/ui/theme/useTheme';

/**
 * The background and text colour of an event: those of a highlighting rule that it matches, else of its date field.
 * While rules highlight other events, it is grey.
 */
export function useEventColors({ recordId, slug, color }: CalendarEventModel) {
  const { spotlightItemsStore } = useStores();
  const { reportId } = useSolutionIdContext();
  const { colors } = useTheme().currentTheme;
  const highlight =
    spotlightItemsStore.getRecordItem(reportId, recordId) ??
    spotlightItemsStore.getFieldItem(reportId, recordId, slug);
  const ownColor = spotlightItemsStore.hasItems(reportId)
    ? colors.calendar.spotlightInactive
    : color.background;
  const ground = highlight?.color ?? ownColor;
  return { ground, text: getTextColorOn(ground) };
}
