import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

const styles = StyleSheet.create({ fill: { position: 'absolute', top: 0, left: 0 } });

/** Fills its parent with colours from left to right. */
export function GradientFill({ colors }: { colors: readonly string[] }) {
  // The marks that React puts around an id would end the address below.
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
