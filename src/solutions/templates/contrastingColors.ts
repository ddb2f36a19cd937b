/*
 * Picks a second colour to go with a solution's own. The table pairs dark shades with dark ones
 * and base shades with base ones, and the result is then adapted to the theme. Blue and orange,
 * light blue and yellow, and green and red point at each other, whereas purple, pink, teal and
 * grey are only keys, so looking up a result again needn't give the first colour back.
 */
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { SolutionColors } from '@/model/colors/SolutionColors';
import { adaptSolutionColor } from '@/model/colors/solutionDayNightColorsMap';
import { lookUp } from '@/utils/lookUp';

/** A colour with enough contrast for each solution colour. */
const contrastingColors: Record<string, string | undefined> = {
  [SolutionColors.darkPrimaryBlue]: SolutionColors.darkPrimaryOrange,
  [SolutionColors.basePrimaryBlue]: SolutionColors.basePrimaryOrange,
  [SolutionColors.darkPrimaryLightBlue]: SolutionColors.darkPrimaryYellow,
  [SolutionColors.basePrimaryLightBlue]: SolutionColors.basePrimaryYellow,
  [SolutionColors.darkPrimaryGreen]: SolutionColors.darkPrimaryRed,
  [SolutionColors.basePrimaryGreen]: SolutionColors.basePrimaryRed,
  [SolutionColors.darkPrimaryRed]: SolutionColors.darkPrimaryGreen,
  [SolutionColors.basePrimaryRed]: SolutionColors.basePrimaryGreen,
  [SolutionColors.darkPrimaryOrange]: SolutionColors.darkPrimaryBlue,
  [SolutionColors.basePrimaryOrange]: SolutionColors.basePrimaryBlue,
  [SolutionColors.darkPrimaryYellow]: SolutionColors.darkPrimaryLightBlue,
  [SolutionColors.basePrimaryYellow]: SolutionColors.basePrimaryLightBlue,
  [SolutionColors.darkPrimaryPurple]: SolutionColors.darkPrimaryYellow,
  [SolutionColors.basePrimaryPurple]: SolutionColors.basePrimaryYellow,
  [SolutionColors.darkPrimaryPink]: SolutionColors.darkPrimaryGreen,
  [SolutionColors.basePrimaryPink]: SolutionColors.basePrimaryGreen,
  [SolutionColors.darkPrimaryTeal]: SolutionColors.darkPrimaryOrange,
  [SolutionColors.basePrimaryTeal]: SolutionColors.basePrimaryOrange,
  [SolutionColors.darkPrimaryGrey]: SolutionColors.darkPrimaryLightBlue,
  [SolutionColors.basePrimaryGrey]: SolutionColors.basePrimaryLightBlue,
};

/**
 * Pass the colour as SolutionColors has it, before any adaptation. For example, basePrimaryTeal
 * gives basePrimaryOrange, adapted to the theme. A colour without an entry gives orange[600] in
 * both themes.
 */
export function getContrastingColor(solutionColor: string, isLightTheme: boolean): string {
  const color = lookUp(contrastingColors, solutionColor);
  return color ? adaptSolutionColor(color, isLightTheme) : ColorsMaterialPalette.orange[600];
}
