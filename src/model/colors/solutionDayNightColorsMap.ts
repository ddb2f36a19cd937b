import { lookUp } from '@/utils/lookUp';
import { ColorsMaterialPalette } from './ColorsMaterialPalette';

export interface DayNightColors {
  light: string;
  dark: string;
}

// A solution may be stored with its light-theme or its dark-theme colour: both keys lead to the same pair.
export const solutionDayNightColorsMap: Record<string, DayNightColors | undefined> = Object.fromEntries(
  Object.values(ColorsMaterialPalette).flatMap((family) =>
    (
      [
        [600, 500],
        [400, 300],
      ] as const
    ).flatMap(([day, night]) => {
      const pair = { light: family[day], dark: family[night] };
      return [
        [pair.light, pair],
        [pair.dark, pair],
      ];
    }),
  ),
);

export function adaptSolutionColor(color: string, isLightTheme: boolean): string {
  const pair = lookUp(solutionDayNightColorsMap, color);
  if (!pair) return color;
  return isLightTheme ? pair.light : pair.dark;
}
