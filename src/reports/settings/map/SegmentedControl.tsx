/*
 * Draws a row of equal segments with a highlight that slides behind the selected one. The parent
 * owns the selection: a press only calls `onChange`, and the highlight moves once a new
 * `selectedIndex` comes back. The measured width of the track gives the width of a segment, and
 * the animated position is multiplied by it.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useComponentSize } from '@/ui/hooks/useComponentSize';
import { movementTime } from '@/ui/theme/movementTime';
import { useNativeDriver } from '@/ui/theme/nativeDriver';

interface Segment<Value> {
  value: Value;
  /** What is shown while the segment is selected, and otherwise. */
  active: ReactNode;
  inactive: ReactNode;
  accessibilityLabel: string;
}

interface Props<Value> {
  segments: readonly Segment<Value>[];
  /** -1 for none. */
  selectedIndex: number;
  /** The colour behind the selected segment. */
  tintColor: string;
  backgroundColor: string;
  accessibilityLabel: string;
  testID?: string;
  onChange: (value: Value) => void;
  style?: StyleProp<ViewStyle>;
}

const SLIDE_TIME = 300;
/**
 * Used as the padding of the track and as the offset of the highlight, which keeps the highlight
 * aligned with the first segment.
 */
const MARGIN = 2;

const styles = StyleSheet.create({
  track: { flexDirection: 'row', height: 32, padding: MARGIN, borderRadius: 8 },
  highlight: { position: 'absolute', top: MARGIN, bottom: MARGIN, left: MARGIN, borderRadius: 7 },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

/** Segments with drawings, of which one is selected; the highlight slides to it. */
export function SegmentedControl<Value extends string>({
  segments,
  selectedIndex,
  tintColor,
  backgroundColor,
  accessibilityLabel,
  testID,
  onChange,
  style,
}: Props<Value>) {
  const [size, onLayout] = useComponentSize();
  // A track 304 wide with three segments gives (304 - 4) / 3 = 100, so index 2 shifts the
  // highlight by 200. Until there is a usable width, the check for `width > 0` fails and no
  // highlight is drawn.
  const width = Math.max(0, (Number(size.width) - MARGIN * 2) / segments.length);
  // Counts in segments and not in points, so a new track width moves the highlight without an
  // animation. Created once with the first index, so the highlight starts in place and slides only
  // on later changes.
  const [position] = useState(() => new Animated.Value(selectedIndex));
  useEffect(() => {
    Animated.timing(position, {
      toValue: selectedIndex,
      duration: movementTime(SLIDE_TIME),
      easing: Easing.out(Easing.quad),
      useNativeDriver,
    }).start();
  }, [position, selectedIndex]);

  return (
    <View
      testID={testID}
      role="radiogroup"
      accessibilityLabel={accessibilityLabel}
      onLayout={onLayout}
      style={[styles.track, { backgroundColor }, style]}
    >
      {width > 0 && selectedIndex >= 0 ? (
        <Animated.View
          style={[
            styles.highlight,
            {
              width,
              backgroundColor: tintColor,
              transform: [{ translateX: Animated.multiply(position, width) }],
            },
          ]}
        />
      ) : null}
      {segments.map((segment, index) => (
        <Pressable
          key={segment.value}
          testID={`segment-${segment.value}`}
          accessibilityRole="radio"
          accessibilityLabel={segment.accessibilityLabel}
          aria-checked={index === selectedIndex}
          onPress={() => onChange(segment.value)}
          style={styles.segment}
        >
          {index === selectedIndex ? segment.active : segment.inactive}
        </Pressable>
      ))}
    </View>
  );
}
