/*
 * Slides a sheet up over a darkening layer and back down again. One animated value from 0 to 1
 * drives both the position and the darkness. The content is mounted as soon as the trigger becomes
 * truthy, but unmounted only after the closing animation has run to its end.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { makeStyles } from '../theme/makeStyles';
import { movementTime } from '../theme/movementTime';

const HIDDEN_OFFSET = 1000;
const DURATION = 300;

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  layer: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 1000,
    justifyContent: 'flex-end',
  },
  sheet: {
    height: '92%',
    overflow: 'hidden',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorBackground,
  },
  fullScreen: { height: '100%' },
}));

type Props = { visibilityTrigger: unknown; shouldBeFullScreen?: boolean; children?: ReactNode };

/** An overlay that slides up over the current screen; its content closes it by resetting the trigger. */
export function CustomModal({ visibilityTrigger, shouldBeFullScreen = false, children }: Props) {
  const styles = useStyles();
  // Only truthiness counts: changing from one object to another keeps the sheet open without a new
  // animation, while `null` closes it.
  const isShown = Boolean(visibilityTrigger);
  const [isMounted, setIsMounted] = useState(isShown);
  const [strength] = useState(() => new Animated.Value(0));
  // Set while rendering, so React repeats the render at once and the sheet is mounted before the
  // effect starts to move it.
  if (isShown && !isMounted) setIsMounted(true);

  useEffect(() => {
    const movement = Animated.timing(strength, {
      toValue: isShown ? 1 : 0,
      duration: movementTime(DURATION),
      useNativeDriver: false, // The native driver cannot animate colours.
    });
    // Ignore an interrupted animation: the next one continues from the current position.
    movement.start(({ finished }) => {
      // A sheet reopened while closing has to stay mounted: the cleanup stops the old movement,
      // which then reports `finished` as false.
      if (finished && !isShown) setIsMounted(false);
    });
    return () => movement.stop();
  }, [isShown, strength]);

  if (!isMounted) return null;
  const backgroundColor = strength.interpolate({
    inputRange: [0, 1],
    outputRange: ['rgba(52, 52, 52, 0)', 'rgba(52, 52, 52, 0.8)'],
  });
  // Halfway, at 0.5, the sheet is 500 below its place and the layer has an opacity of 0.4.
  const translateY = strength.interpolate({ inputRange: [0, 1], outputRange: [HIDDEN_OFFSET, 0] });
  return (
    <Animated.View style={[styles.layer, { backgroundColor }]}>
      <Animated.View
        style={[styles.sheet, shouldBeFullScreen && styles.fullScreen, { transform: [{ translateY }] }]}
      >
        {children}
      </Animated.View>
    </Animated.View>
  );
}
