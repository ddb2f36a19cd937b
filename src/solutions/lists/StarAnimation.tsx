import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useNativeDriver } from '@/ui/theme/nativeDriver';
import { useTheme } from '@/ui/theme/useTheme';

const STAR = 'M12 2.6l2.9 5.9 6.5.9-4.7 4.6 1.1 6.5-5.8-3.1-5.8 3.1 1.1-6.5L2.6 9.4l6.5-.9z';
const YELLOW = '#FFB938';
const FRAMES = 40;
const MILLISECONDS = (FRAMES / 60) * 1000;

// The old star shrinks until frame 8, then the new one grows, overshoots and settles.
const oldScale = { inputRange: [0, 8, 8.01, FRAMES], outputRange: [1, 0.75, 0, 0] };
const newScale = { inputRange: [0, 8, 8.01, 24, 39, FRAMES], outputRange: [0, 0, 0.75, 1.1, 1, 1] };

/** The star of a solution. Animated only when it changes, not on mount. */
export function StarAnimation({ isFavorite }: { isFavorite: boolean }) {
  const { isLightTheme } = useTheme().currentTheme;
  const [frame] = useState(() => new Animated.Value(FRAMES));
  const shown = useRef(isFavorite);

  useEffect(() => {
    if (shown.current === isFavorite) return;
    shown.current = isFavorite;
    frame.setValue(0);
    const movement = Animated.timing(frame, {
      toValue: FRAMES,
      duration: MILLISECONDS,
      easing: Easing.linear,
      useNativeDriver,
    });
    movement.start();
    return () => movement.stop();
  }, [isFavorite, frame]);

  const grey = isLightTheme ? '#C2CDD1' : '#7C828A';
  const layers = [
    { isFilled: !isFavorite, scale: oldScale },
    { isFilled: isFavorite, scale: newScale },
  ];
  return (
    <View style={styles.box}>
      {layers.map(({ isFilled, scale }) => (
        <Animated.View
          key={String(isFilled)}
          style={[styles.layer, { transform: [{ scale: frame.interpolate(scale) }] }]}
        >
          <Svg width={24} height={24} viewBox="0 0 24 24" aria-hidden>
            <Path
              d={STAR}
              fill={isFilled ? YELLOW : 'none'}
              stroke={isFilled ? YELLOW : grey}
              strokeWidth={1.8}
              strokeLinejoin="round"
            />
          </Svg>
        </Animated.View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: 24, height: 24 },
  layer: { position: 'absolute', top: 0, left: 0 },
});
