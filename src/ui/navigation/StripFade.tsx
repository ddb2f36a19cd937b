import { memo, useId } from 'react';
import { View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useTheme } from '../theme/useTheme';

interface Props {
  side: 'left' | 'right';
  width?: number;
}

/** Fades out the names at one end of a strip of tabs; the dark theme has none. */
export const StripFade = memo(function StripFade({ side, width = 16 }: Props) {
  const { colors, isLightTheme } = useTheme().currentTheme;
  const id = useId();
  if (!isLightTheme) return null;
  const isLeft = side === 'left';
  return (
    <View pointerEvents="none" style={{ position: 'absolute', top: 0, bottom: 0, [side]: 0, width }}>
      <Svg width={width} height="100%" aria-hidden>
        <Defs>
          <LinearGradient id={id} x1={isLeft ? 0 : 1} x2={isLeft ? 1 : 0} y1={0} y2={0}>
            <Stop offset={0} stopColor={colors.container.tab} stopOpacity={1} />
            <Stop offset={1} stopColor={colors.container.tab} stopOpacity={0} />
          </LinearGradient>
        </Defs>
        <Rect width={width} height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
});
