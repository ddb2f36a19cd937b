import { Dimensions, type ViewStyle } from 'react-native';
import { withAlpha } from '../theme/colors';
import type { ColorPalette } from '../theme/palettes';

/** The size and position of a tooltip, for the width of its anchor. */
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
  const inset = (Dimensions.get('window').width - Number(width)) / 2 + 16;
  return { ...frame, left: inset, right: inset };
}
