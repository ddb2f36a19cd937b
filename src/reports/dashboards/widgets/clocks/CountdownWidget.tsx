/*
 * Counts down to a date and shows the rest in boxes, one for each chosen unit. The widget's day
 * and time become one timestamp, which decides how long useNextTick waits. Each tick gives a new
 * current time, from which the unit values and the reached state are worked out again during
 * rendering. Once the target has passed, the ticking stops, the values stay at zero, and fireworks
 * or a banner may appear, depending on the widget's settings.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useMemo } from 'react';
import { View } from 'react-native';
import type { WidgetOf } from '@/api/widgetModels';
import { useTranslation } from '@/i18n/useTranslation';
import { COUNTDOWN_REACHED_STYLE } from '@/model/reports/WidgetTypes';
import { useStores } from '@/stores/useStores';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { WASHED_COLORS } from '../../dashboardColors';
import { CONTAINER_HORIZONTAL_PADDING, DASHBOARD_CONTAINER_HEIGHT } from '../../dashboardSizes';
import type { WidgetProps } from '../../WidgetProps';
import {
  getDisplayUnitsDataForTimeDifference,
  getTargetTimestampInUTC,
  getTimeDiffToNextSecond,
  getTimestampDiffInMs,
  isTargetInThePast,
} from './countdown';
import { CountdownFireworks } from './CountdownFireworks';
import { CountdownUnit } from './CountdownUnit';
import { useNextTick } from './useNextTick';

/**
 * Puts each tick just after the full second. For a target on a full second this matters at the
 * end: a moment equal to the target does not count as past, but one 10 ms later does.
 */
const UPDATE_THRESHOLD_MS = 10;

/** Covers the padding of the widget's frame. */
const toFrameEdges = {
  position: 'absolute',
  bottom: -12,
  left: -CONTAINER_HORIZONTAL_PADDING,
  right: -CONTAINER_HORIZONTAL_PADDING,
} as const;

/**
 * The picture has a top as well as a bottom and so stretches over the whole block, while the
 * banner has only a bottom and is as tall as its text.
 */
const useStyles = makeStyles(({ colors }) => ({
  block: { flexGrow: 1 },
  row: {
    minHeight: DASHBOARD_CONTAINER_HEIGHT.M,
    flexGrow: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'center',
    gap: 5,
  },
  half: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 5 },
  picture: { ...toFrameEdges, top: 0 },
  banner: {
    ...toFrameEdges,
    paddingVertical: 8,
    paddingHorizontal: CONTAINER_HORIZONTAL_PADDING,
    backgroundColor: colors.main.success,
  },
  reachedText: { textAlign: 'center', color: colors.main.light },
}));

/** The time until a date, in the units that the author of the widget has chosen. */
export const CountdownWidget = observer(function CountdownWidget({
  widget,
}: WidgetProps<WidgetOf<'countdown-widget'>>) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { selectedLocale } = useStores().userPreferencesStore;
  const { countdown_color: color, display_units, target_date, target_time, target_reached } = widget.params;

  // Parsed again only when the day or the time changes, not at each tick. An unreadable or empty
  // value gives undefined.
  const target = useMemo(() => getTargetTimestampInUTC(target_date, target_time), [target_date, target_time]);
  // Must stay the same function while the target is the same, because useNextTick restarts its
  // timer when it gets another one. At 12,300 ms the delay is 700 + 10 = 710 ms. Undefined, for a
  // missing or passed target, ends the ticking.
  const getDelay = useCallback(
    (now: number) =>
      target === undefined || isTargetInThePast(target, now)
        ? undefined
        : getTimeDiffToNextSecond(now) + UPDATE_THRESHOLD_MS,
    [target],
  );
  const now = useNextTick(getDelay);

  // A missing target gives -1 and a passed one a negative difference. Both are raised to 0, so the
  // boxes show zeros rather than negative numbers.
  const units = getDisplayUnitsDataForTimeDifference(display_units, getTimestampDiffInMs(target, now));
  // Where one row is too narrow, there are two of about the same length.
  const middle = Math.ceil(units.length / 2);
  // Five units make groups of three and two, and the outer row wraps a whole group at once. With a
  // single unit the second group is empty.
  const halves = [units.slice(0, middle), units.slice(middle)];
  // Stays undefined before the target and without one, so neither the fireworks nor the banner can
  // show too early.
  const reachedStyle = isTargetInThePast(target, now) ? target_reached.style : undefined;
  const { displayText, fireworks } = COUNTDOWN_REACHED_STYLE;
  return (
    <View style={styles.block}>
      {reachedStyle === fireworks ? (
        <View style={styles.picture}>
          <CountdownFireworks />
        </View>
      ) : null}
      <View role="timer" style={styles.row}>
        {halves.map((half, index) => (
          <View key={index} style={styles.half}>
            {half.map(({ unit, value }) => (
              <CountdownUnit
                key={unit}
                label={t(`dashboard.widgets.countdown.${unit}`)}
                value={value}
                color={color}
                userLocale={selectedLocale.value}
                isColorWashed={WASHED_COLORS.includes(color)}
              />
            ))}
          </View>
        ))}
      </View>
      {reachedStyle === displayText && target_reached.text ? (
        <View style={styles.banner}>
          <SmallFont numberOfLines={1} style={styles.reachedText}>
            {target_reached.text}
          </SmallFont>
        </View>
      ) : null}
    </View>
  );
});
