/*
 * Turns its children through a full circle every `duration` milliseconds, by looping one animated
 * value from 0 to 1 at an even speed.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { useNativeDriver } from '../theme/nativeDriver';

export type SpinningProps = { children: ReactNode; duration: number };

/** Rotates its children while mounted. */
export function Spinning({ children, duration }: SpinningProps) {
  const [turn] = useState(() => new Animated.Value(0));
  // A changed `duration` stops the old loop and starts a new one.
  useEffect(() => {
    const movement = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration,
        easing: Easing.linear,
        useNativeDriver,
        isInteraction: false,
      }),
    );
    movement.start();
    return () => movement.stop();
  }, [turn, duration]);
  // Both ends look the same, so the restart of the loop is not visible. Halfway, 0.5 gives 180deg.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={{ transform: [{ rotate }] }}>{children}</Animated.View>;
}
