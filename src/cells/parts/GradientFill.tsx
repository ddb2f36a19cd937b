import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

const styles = StyleSheet.create({ fill: { position: 'absolute', top: 0, left: 0 } });

/** Fills its parent with a horizontal gradient. */
export function GradientFill({ colors }: { colors: readonly string[] }) {
  // React's ids contain punctuation that is not allowed in `url(#…)`.
  const id = `gradient${useId().replaceAll(/\W/g, '')}`;
  return (
    <Svg width="100%" height="100%" style={styles.fill} aria-hidden>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="0">
          {colors.map((color, index) => (
            <Stop key={index} offset={index / Math.max(colors.length - 1, 1)} stopColor={color} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}
