import { type ColorPalette, darkColorPalette, lightColorPalette } from './palettes';
import { readableColor } from './readableColor';
import { textStyle } from './textStyle';

export type Theme = Readonly<{
  colors: ColorPalette;
  text: typeof textStyle;
  isLightTheme: boolean;
  /** Whether to show the tablet layout. Part of the theme, so that styles follow a window that grows. */
  isTablet: boolean;
  /** The accent colours for text, with enough contrast on the page. */
  accents: Readonly<{ link: string; error: string }>;
}>;

function createTheme(colors: ColorPalette, isLightTheme: boolean): Theme {
  const readable = (color: string) => readableColor(color, { colors, isLightTheme });
  const accents = { link: readable(colors.main.primary), error: readable(colors.main.error) };
  return { colors, text: textStyle, isLightTheme, isTablet: false, accents };
}

export const lightTheme: Theme = createTheme(lightColorPalette, true);
const darkTheme: Theme = createTheme(darkColorPalette, false);

const tabletThemes = new Map(
  [lightTheme, darkTheme].map((theme): [Theme, Theme] => [theme, { ...theme, isTablet: true }]),
);

/** The light theme, for code outside of components; components call `useTheme`. */
export const currentTheme = lightTheme;

export function themeOfScheme(schemeName: string | null | undefined): Theme {
  return schemeName === 'dark' ? darkTheme : lightTheme;
}

/** The same colours for the phone or the tablet layout. */
export function themeForLayout(theme: Theme, isTablet: boolean): Theme {
  return (isTablet && tabletThemes.get(theme)) || theme;
}
