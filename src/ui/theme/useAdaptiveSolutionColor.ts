import { useRecordModalData } from '@/stores/useRecordModalData';
import { useColorDarkMode } from './useColorDarkMode';

/** The colour of the current screen's or record form's solution, adapted to the theme. */
export function useAdaptiveSolutionColor() {
  return useColorDarkMode(useRecordModalData().primaryColor);
}
