/*
 * Draws a narrow gradient over one end of the strip, from the theme's tab colour at the edge to
 * full transparency further in, and lets touches through to what lies under it.
 */
import { View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useTheme } from '@/ui/theme/useTheme';

const WIDTH = 16;

/** Fades out the names at one end of the strip. */
export function StripFade({ side }: { side: 'left' | 'right' }) {
  const { colors, isLightTheme } = useTheme().currentTheme;
  if (!isLightTheme) return null;
  // The id names the side, so that with both ends on the screen each rectangle is filled from its
  // own gradient.
  const id = `strip-fade-${side}`;
  const isLeft = side === 'left';
  return (
    <View pointerEvents="none" style={{ position: 'absolute', top: 0, bottom: 0, [side]: 0, width: WIDTH }}>
      <Svg width={WIDTH} height="100%">
        <Defs>
          <LinearGradient id={id} x1={isLeft ? 0 : 1} x2={isLeft ? 1 : 0} y1={0} y2={0}>
            <Stop offset={0} stopColor={colors.container.tab} stopOpacity={1} />
            <Stop offset={1} stopColor={colors.container.tab} stopOpacity={0} />
          </LinearGradient>
        </Defs>
        <Rect width={WIDTH} height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}
