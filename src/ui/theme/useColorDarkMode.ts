import { adaptSolutionColor } from '@/model/solutionDayNightColorsMap';
import type { Theme } from './Theme';
import { useTheme } from './useTheme';

/** The day or night variant of a solution colour; other colours come back as they are. */
export function useColorDarkMode(color: string): {
  adaptiveSolutionColor: string;
  isLightTheme: boolean;
  theme: Theme;
} {
  const theme = useTheme().currentTheme;
  return {
    adaptiveSolutionColor: adaptSolutionColor(color, theme.isLightTheme),
    isLightTheme: theme.isLightTheme,
    theme,
  };
}
