import { type ColorPalette, darkColorPalette, lightColorPalette } from './palettes';
import { textStyle } from './textStyle';

export type Theme = Readonly<{
  colors: ColorPalette;
  text: typeof textStyle;
  isLightTheme: boolean;
}>;

export const lightTheme: Theme = { colors: lightColorPalette, text: textStyle, isLightTheme: true };
const darkTheme: Theme = { colors: darkColorPalette, text: textStyle, isLightTheme: false };

/** The light theme, for code outside components; a component takes the theme of `useTheme`. */
export const currentTheme = lightTheme;

export function themeOfScheme(schemeName: string | null | undefined): Theme {
  return schemeName === 'dark' ? darkTheme : lightTheme;
}
