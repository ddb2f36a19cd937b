import { useRecordModalData } from '@/stores/useRecordModalData';
import { useColorDarkMode } from '../theme/useColorDarkMode';

/** The given colour, or that of the solution of the open record, fit for the theme. */
export function useSheetColor(color?: string): string {
  const { currentSolution } = useRecordModalData();
  return useColorDarkMode(color || currentSolution.logo_color).adaptiveSolutionColor;
}
