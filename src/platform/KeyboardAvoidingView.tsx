import { type ComponentRef, type RefObject, useEffect, useRef, useState } from 'react';
import { Dimensions, findNodeHandle, Platform, StyleSheet, View, type ViewProps } from 'react-native';
import {
  KeyboardControllerNative,
  KeyboardEvents,
  useReanimatedKeyboardAnimation,
} from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { AboveKeyboard } from './AboveKeyboard';

type Props = ViewProps & {
  /** Between the lower edges of the view and of the window. */
  spaceBelow?: number;
};

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** A page that ends above the keyboard: what stands at its foot stays in sight, and lists can be scrolled to their end. */
export function KeyboardAvoidingView({ spaceBelow = 0, style, children, ...props }: Props) {
  const frame = useRef<ComponentRef<typeof View>>(null);
  const page = useRef<ComponentRef<typeof View>>(null);
  const space = spaceBelow + useSpaceBelowCard(frame);
  const { height } = useReanimatedKeyboardAnimation();
  // The height is negative: how far the keyboard moves what stands on it.
  const room = useAnimatedStyle(() => ({ paddingBottom: Math.max(0, -height.value - space) }), [space]);
  return (
    <Animated.View ref={frame} style={[styles.fill, room]}>
      <View {...props} ref={page} style={[styles.fill, style]}>
        <AboveKeyboard value={page}>{children}</AboveKeyboard>
      </View>
    </Animated.View>
  );
}

/** On an iPad, sheets are cards in the middle of the window, and the system lifts them while the keyboard opens. */
function useSpaceBelowCard(card: RefObject<ComponentRef<typeof View> | null>): number {
  const [space, setSpace] = useState(0);
  useEffect(() => {
    if (Platform.OS !== 'ios' || !Platform.isPad) return;
    const measure = async () => {
      const tag = findNodeHandle(card.current);
      if (!tag) return;
      const { y, height = 0 } = await KeyboardControllerNative.viewPositionInWindow(tag);
      setSpace(Math.max(0, Dimensions.get('window').height - y - height));
    };
    const subscription = KeyboardEvents.addListener('keyboardDidShow', () => void measure());
    return () => subscription.remove();
  }, [card]);
  return space;
}
