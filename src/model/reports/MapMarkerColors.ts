/*
 * A fixed, ordered tuple of ten palette colours for markers on a map.
 */
import { Colors } from '../colors/Colors';

export const MapMarkerColors = [
  Colors.bBlue,
  Colors.bLightBlue,
  Colors.custom9,
  Colors.custom10,
  Colors.bOrange,
  Colors.custom11,
  Colors.custom12,
  Colors.custom13,
  Colors.custom14,
  Colors.bGrey,
] as const;
