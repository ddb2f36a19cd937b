export const ColorThemeNames = {
  system: 'system',
  light: 'light',
  dark: 'dark',
} as const;

export type ColorThemeNames = (typeof ColorThemeNames)[keyof typeof ColorThemeNames];
