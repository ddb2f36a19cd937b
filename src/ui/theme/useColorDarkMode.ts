import { adaptSolutionColor } from '@/model/colors/solutionDayNightColorsMap';
import { readableColor } from './readableColor';
import type { Theme } from './Theme';
import { useTheme } from './useTheme';

/** The day or night variant of a solution colour; other colours come back as they are. */
export function useColorDarkMode(color: string): {
  adaptiveSolutionColor: string;
  /** The same colour as texts on the page have it. */
  solutionTextColor: string;
  isLightTheme: boolean;
  theme: Theme;
} {
  const theme = useTheme().currentTheme;
  const adaptiveSolutionColor = adaptSolutionColor(color, theme.isLightTheme);
  return {
    adaptiveSolutionColor,
    solutionTextColor: readableColor(adaptiveSolutionColor, theme),
    isLightTheme: theme.isLightTheme,
    theme,
  };
}
