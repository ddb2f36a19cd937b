import { SolutionColors } from '@/model/colors/SolutionColors';

/** The available solution colours, a dark and a light one of each hue. */
export const COLOR_SCHEMA: readonly string[] = [
  SolutionColors.darkPrimaryBlue,
  SolutionColors.basePrimaryBlue,
  SolutionColors.darkPrimaryLightBlue,
  SolutionColors.basePrimaryLightBlue,
  SolutionColors.darkPrimaryGreen,
  SolutionColors.basePrimaryGreen,
  SolutionColors.darkPrimaryTeal,
  SolutionColors.basePrimaryTeal,
  SolutionColors.darkPrimaryOrange,
  SolutionColors.basePrimaryOrange,
  SolutionColors.darkPrimaryYellow,
  SolutionColors.basePrimaryYellow,
  SolutionColors.darkPrimaryRed,
  SolutionColors.basePrimaryRed,
  SolutionColors.darkPrimaryPink,
  SolutionColors.basePrimaryPink,
  SolutionColors.darkPrimaryPurple,
  SolutionColors.basePrimaryPurple,
  SolutionColors.darkPrimaryGrey,
  SolutionColors.basePrimaryGrey,
];
