import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import type { WidgetOf } from '@/api/widgetModels';
import { isMotionReduced } from '@/platform/reducedMotion';
import { makeStyles } from '@/ui/theme/makeStyles';
import { lightTheme } from '@/ui/theme/Theme';
import type { WidgetProps } from '../../WidgetProps';
import { FigureStates } from './FigureStates';
import { FigureText } from './FigureText';
import { FormattedNumberDisplay } from './FormattedNumberDisplay';
import { getPercentageValue } from './getPercentageValue';
import { useFigure } from './useFigure';

/** How long the bar takes to move to a new value, in milliseconds. */
const ANIMATION_DURATION = 1000;

const useStyles = makeStyles(({ colors }) => ({
  figures: { flexDirection: 'row', gap: 10 },
  current: { flex: 2 },
  goal: { flex: 1 },
  goalText: { textAlign: 'right', color: colors.texts.disabledText },
  track: {
    height: 10,
    marginVertical: 15,
    overflow: 'hidden',
    borderRadius: 10,
    // Frames are white in the dark theme too, on which its dark colour would look like a full bar.
    backgroundColor: lightTheme.colors.container.pillBackground,
  },
  bar: { height: '100%', borderRadius: 10 },
}));

/** How far a calculated number has come towards a goal. */
export const ProgressWidget = observer(function ProgressWidget({
  widget,
  fieldStructure,
}: WidgetProps<WidgetOf<'progress-widget'>>) {
  const styles = useStyles();
  const figure = useFigure(widget, fieldStructure);
  const { measuredField, openRecords } = figure;
  const { goal, bar_color } = widget.params;
  return (
    <FigureStates figure={figure} height={64}>
      {({ current_value: value }) => (
        <>
          <View style={styles.figures}>
            <FormattedNumberDisplay
              value={value}
              fieldStructure={measuredField}
              name={widget.name}
              onPress={openRecords}
              renderText={(text) => <FigureText>{text}</FigureText>}
              style={styles.current}
            />
            <FormattedNumberDisplay
              value={goal}
              fieldStructure={measuredField}
              avoidDateConversion
              name={widget.name}
              onPress={openRecords}
              renderText={(text) => <FigureText style={styles.goalText}>{text}</FigureText>}
              style={styles.goal}
            />
          </View>
          <ProgressBar
            name={widget.name}
            percentage={getPercentageValue(Number(value), Number(goal), measuredField?.field_type)}
            color={bar_color}
          />
        </>
      )}
    </FigureStates>
  );
});

function ProgressBar({ name, percentage, color }: { name: string; percentage: number; color: string }) {
  const styles = useStyles();
  const [fill] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const movement = Animated.timing(fill, {
      toValue: percentage,
      duration: isMotionReduced() ? 0 : ANIMATION_DURATION,
      easing: Easing.linear,
      useNativeDriver: false,
    });
    movement.start();
    return () => movement.stop();
  }, [fill, percentage]);
  const width = fill.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] });
  return (
    <View
      style={styles.track}
      role="progressbar"
      aria-label={name}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(percentage)}
    >
      <Animated.View style={[styles.bar, { width, backgroundColor: color }]} />
    </View>
  );
}
