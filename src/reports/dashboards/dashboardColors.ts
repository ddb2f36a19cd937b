import { Colors } from '@/model/colors/Colors';
import { getTextColorOn, isWhiteColor } from '@/ui/theme/colors';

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
export const DEEP_WASHED_COLORS: readonly string[] = [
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

const strongColors = new Set(WHITE_TEXT_BACKGROUND_COLORS.map((color) => color.toUpperCase()));

/** Whether the text on a colour is white: on the palette's strong colours, and where it is easier to read. */
export const hasWhiteText = (color: string) =>
  strongColors.has(color.toUpperCase()) || isWhiteColor(getTextColorOn(color));

/** The stored value of a widget without a background colour. */
const NO_COLOR_BACKGROUND = 'no-color';

/** The background colour that a widget has stored, if it has one. */
export const readBackgroundColor = (stored: unknown): string | undefined =>
  typeof stored === 'string' && stored !== NO_COLOR_BACKGROUND && stored !== '' ? stored : undefined;

/** The padding of banners in pixels, by its stored name. */
export const CONTAINER_PADDING = { '': 0, s: 15, m: 50, l: 75, xl: 100 } as const;
