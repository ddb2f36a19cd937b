import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { highlightAnimatedConfig } from '@/fields/dates/highlightAnimatedConfig';
import { makeStyles } from '@/ui/theme/makeStyles';

const useStyles = makeStyles(({ colors }) => ({
  box: {
    position: 'absolute',
    inset: 0,
    borderRadius: 4,
    backgroundColor: colors.calendar.highlight,
    pointerEvents: 'none',
  },
}));

/** The time to scroll the event into view. */
const DELAY = 300;

/** How visible the flash is: events with a coloured background need more. */
const opacities = {
  sharp: { inputRange: [0, 0.2, 1], outputRange: [0, 1, 0] },
  soft: { inputRange: [0, 0.5, 1], outputRange: [0, 0.5, 0] },
};

/** Later, the event comes into view because the member scrolls. */
const LATEST_START = 1000;

interface Props {
  curve: keyof typeof opacities;
  /** See `getFocusTime`. */
  focusedSince: number;
}

/** Flashes once over the event that the member has been led to. */
export function HighLightBox({ curve, focusedSince }: Props) {
  const styles = useStyles();
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (Date.now() - focusedSince > LATEST_START) return undefined;
    progress.setValue(0);
    const flash = Animated.timing(progress, { ...highlightAnimatedConfig, delay: DELAY });
    flash.start();
    return () => flash.stop();
  }, [progress, focusedSince]);
  return (
    <Animated.View
      testID="event-flash"
      style={[styles.box, { opacity: progress.interpolate(opacities[curve]) }]}
    />
  );
}
