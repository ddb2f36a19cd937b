import { useRecordModalData } from '@/stores/useRecordModalData';
import { useColorDarkMode } from './useColorDarkMode';

/** The colour of the solution whose record form or screen is showing, fit for the theme. */
export function useAdaptiveSolutionColor() {
  return useColorDarkMode(useRecordModalData().primaryColor);
}
