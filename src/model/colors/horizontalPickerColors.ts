import { Colors } from './Colors';

export const horizontalPickerColors = [
  Colors.dBlue,
  Colors.bBlue,
  Colors.dLightBlue,
  Colors.bLightBlue,
  Colors.dGreen,
  Colors.bGreen,
  Colors.dRed,
  Colors.bRed,
  Colors.dOrange,
  Colors.bOrange,
  Colors.dYellow,
  Colors.bYellow,
  Colors.dPurple,
  Colors.bPurple,
  Colors.dPink,
  Colors.bPink,
  Colors.dTeal,
  Colors.bTeal,
  Colors.custom18,
  Colors.bGrey,
] as const;
