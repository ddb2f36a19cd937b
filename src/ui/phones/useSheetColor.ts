import { useRecordModalData } from '@/stores/useRecordModalData';
import { useColorDarkMode } from '../theme/useColorDarkMode';

/** The given colour, or that of the open record's solution, adapted to the theme. */
export function useSheetColor(color?: string): string {
  const { currentSolution } = useRecordModalData();
  return useColorDarkMode(color || currentSolution.logo_color).adaptiveSolutionColor;
}
