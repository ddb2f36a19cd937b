/*
 * Draws a column of equal bars, each with a highlight whose opacity pulses between 0 and 1. The
 * bars share one animated value, so they fade in step. An effect starts the loop on mount and
 * stops it on unmount, and the column is hidden from screen readers.
 */
import { useEffect, useState } from 'react';
import { Animated, type DimensionValue, View } from 'react-native';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { isMotionReduced } from '@/platform/reducedMotion';
import { makeStyles } from '../theme/makeStyles';
import { useNativeDriver } from '../theme/nativeDriver';

type Props = {
  count?: number;
  width?: DimensionValue;
  height?: number;
  borderRadius?: number;
  /**
   * The last bar has it too, so the defaults take 3 × (24 + 24) = 144 in height.
   */
  marginBottom?: number;
  marginLeft?: number;
};

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  column: { width: '100%' },
  bar: {
    overflow: 'hidden',
    backgroundColor: isLightTheme ? ColorsMaterialPalette.grey[50] : colors.materialColorPalette.colorSurface,
  },
  highlight: {
    flex: 1,
    backgroundColor: isLightTheme ? '#F2F8FC' : colors.materialColorPalette.colorBackground,
  },
}));

/** Shimmering placeholder bars for content that is loading. */
export function RectangleSkeleton({
  count = 3,
  width = '100%',
  height = 24,
  borderRadius = 4,
  marginBottom = 24,
  marginLeft = 0,
}: Props) {
  const styles = useStyles();
  // The initializer runs once, so later renders keep the same value and do not disturb the running
  // animation.
  const [shimmer] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // `shimmer` then stays at 0, and the bars show their plain colour.
    if (isMotionReduced()) return;
    // Not an interaction: lists wait for running interactions before they render more rows, and this
    // animation never ends.
    const fadeTo = (toValue: number) =>
      Animated.timing(shimmer, { toValue, duration: 700, useNativeDriver, isInteraction: false });
    // 700 ms up and 700 ms down make a cycle of 1.4 seconds. It ends at 0, where the next one
    // begins, so there is no jump.
    const movement = Animated.loop(Animated.sequence([fadeTo(1), fadeTo(0)]));
    movement.start();
    // The loop has no end of its own, so it has to be stopped on unmount.
    return () => movement.stop();
  }, [shimmer]);
  return (
    <View testID="RectangleSkeletonPlaceholder" aria-hidden style={styles.column}>
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={[styles.bar, { width, height, borderRadius, marginBottom, marginLeft }]}>
          <Animated.View style={[styles.highlight, { opacity: shimmer }]} />
        </View>
      ))}
    </View>
  );
}
