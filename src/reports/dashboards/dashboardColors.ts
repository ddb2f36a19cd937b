import { Colors } from '@/model/colors/Colors';

/** Backgrounds with white text. */
export const WHITE_TEXT_BACKGROUND_COLORS: readonly string[] = [
  Colors.bBlue,
  Colors.bLightBlue,
  Colors.bGreen,
  Colors.bYellow,
  Colors.bOrange,
  Colors.bRed,
  Colors.bPink,
  Colors.bPurple,
  Colors.bTeal,
  Colors.custom20,
  Colors.aluminium,
  Colors.custom8,
  Colors.darkLiver,
];

/** Light tints. */
export const WASHED_COLORS: readonly string[] = [
  Colors.wBlue,
  Colors.wLightBlue,
  Colors.wGreen,
  Colors.wRed,
  Colors.wOrange,
  Colors.wYellow,
  Colors.wPurple,
  Colors.wPink,
  Colors.wTeal,
  Colors.wGrey,
];

/** The palest tints. */
const DEEP_WASHED_COLORS: readonly string[] = [
  Colors.dwBlue,
  Colors.dwLightBlue,
  Colors.dwGreen,
  Colors.dwRed,
  Colors.dwOrange,
  Colors.dwYellow,
  Colors.dwPurple,
  Colors.dwPink,
  Colors.dwTeal,
  Colors.dwGrey,
];

const paleColors = new Set(['#FFFFFF', ...WASHED_COLORS, ...DEEP_WASHED_COLORS]);

/** Whether white text would be hard to read on a colour. */
export const isPaleColor = (color: string) => paleColors.has(color.toUpperCase());

/** The stored value of a widget without a background colour. */
export const NO_COLOR_BACKGROUND = 'no-color';

/** The padding of banners in pixels, by its stored name. */
export const CONTAINER_PADDING = { '': 0, s: 15, m: 50, l: 75, xl: 100 } as const;
