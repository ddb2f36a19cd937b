/*
 * Sets the status bar's content style and background from the current theme, again whenever one of
 * them changes.
 */
import { useEffect } from 'react';
import { statusBar } from '@/platform/statusBar';
import { useTheme } from '@/ui/theme/useTheme';

/** Adapts the status bar to the theme's background colour. */
export function useStatusBar(): void {
  const { colors, isLightTheme } = useTheme().currentTheme;
  const { colorBackground } = colors.materialColorPalette;
  useEffect(() => {
    // The content is the opposite of the theme, so that it stands out: dark on a light theme.
    statusBar.setContent(isLightTheme ? 'dark' : 'light');
    statusBar.setBackgroundColor(colorBackground);
  }, [isLightTheme, colorBackground]);
}
