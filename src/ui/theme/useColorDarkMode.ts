import { adaptSolutionColor } from '@/model/colors/solutionDayNightColorsMap';
import { solutionTextColor as textColorOf } from './readableColor';
import type { Theme } from './Theme';
import { useTheme } from './useTheme';

/** A solution colour's variant for the light or dark theme; other colours are returned unchanged. */
export function useColorDarkMode(color: string): {
  adaptiveSolutionColor: string;
  /** The variant for text on the page. */
  solutionTextColor: string;
  isLightTheme: boolean;
  theme: Theme;
} {
  const theme = useTheme().currentTheme;
  const adaptiveSolutionColor = adaptSolutionColor(color, theme.isLightTheme);
  return {
    adaptiveSolutionColor,
    solutionTextColor: textColorOf(adaptiveSolutionColor, theme),
    isLightTheme: theme.isLightTheme,
    theme,
  };
}
