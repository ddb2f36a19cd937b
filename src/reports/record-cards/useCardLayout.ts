/*
 * Gathers what a card needs to work out its size: the slug of the cover field, the height of the
 * visible fields at the current font scale, and that scale itself.
 */
import { getCoverField } from '@/report-engine/getCoverField';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { getFieldsHeight } from './cardGeometry';

/** The cover field of the current report's cards, and the height below the cover. */
export function useCardLayout() {
  const { applicationListStore } = useStores();
  const { applicationId, currentApplication, currentReport, reportId } = useCurrentSolution();
  const fontScale = useFontScale();
  // Stays undefined when no cover field is found.
  const coverSlug = getCoverField(currentApplication, currentReport)?.slug;
  const fieldsHeight = getFieldsHeight(applicationListStore.visibleItems(applicationId, reportId), fontScale);
  return { coverSlug, fieldsHeight, fontScale };
}
