import type { Theme } from './Theme';

/** The background colour behind lists of cards. */
export function groundColor({ colors, isLightTheme }: Theme): string {
  return isLightTheme ? colors.container.background : colors.materialColorPalette.colorBackground;
}
