import { Dimensions, type ViewStyle } from 'react-native';
import { withAlpha } from '../theme/colors';
import type { ColorPalette } from '../theme/palettes';

const USUAL_WIDTH = 300;

/** The size and position of a tooltip, for the width of its anchor: 0 until that is measured. */
export function getTooltipContainerStyle(
  width: number | string,
  { dark }: ColorPalette['main'],
  isAutoContentSize = false,
): ViewStyle {
  const frame: ViewStyle = {
    elevation: 5,
    boxShadow: `0px 4px 12px ${withAlpha(dark, 0.2)}`,
    alignItems: 'center',
    justifyContent: 'center',
    width: 'auto',
    height: 'auto',
  };
  if (isAutoContentSize) return frame;
  const inset = (Dimensions.get('window').width - (Number(width) || USUAL_WIDTH)) / 2 + 16;
  return { ...frame, left: inset, right: inset };
}
