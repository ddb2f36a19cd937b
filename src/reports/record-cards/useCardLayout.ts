import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { getFieldsHeight } from './cardGeometry';

/** The cover field of the current report's cards, and the height below the cover. */
export function useCardLayout() {
  const { applicationListStore } = useStores();
  const { applicationId, currentReport, reportId } = useCurrentSolution();
  const fontScale = useFontScale();
  const slug = currentReport.state?.coverWindow;
  // The field may have been deleted since.
  const coverSlug = slug && applicationListStore.getField(applicationId, slug) ? slug : undefined;
  const fieldsHeight = getFieldsHeight(applicationListStore.visibleItems(applicationId, reportId), fontScale);
  return { coverSlug, fieldsHeight, fontScale };
}
