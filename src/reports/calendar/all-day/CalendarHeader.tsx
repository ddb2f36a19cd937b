/*
 * Draws the strip above the hours: a title for each day, and below it the all-day events as bars
 * across the days they cover. The rows are already chosen by `layOutLane`; here they become pixels
 * from the top and percentages of the width, so bars and day cells line up without measuring.
 * Events that found no row appear as a count under their day, which opens the full list through
 * `onShowAllDayEvents`. The event bars observe MobX state, while the header itself renders from
 * its props.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { CalendarViewType } from '@/fields/dates/CalendarViewType';
import { dateFormat } from '@/fields/dates/getDateFormat';
import { asWallClock } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { getTextColorOn } from '@/ui/theme/colors';
import { COMPACT_FONT_SCALE } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { type CalendarModeProps, getFocusTime } from '../CalendarModeProps';
import { DueDateMark } from '../DueDateMark';
import { EventTitle } from '../EventTitle';
import { HighLightBox } from '../HighLightBox';
import { HOURS_WIDTH } from '../time-grid/gridSizes';
import { useEventColors } from '../useEventColors';
import type { Lane } from './layOutLane';

type Props = Pick<
  CalendarModeProps,
  'activeColor' | 'days' | 'focused' | 'mode' | 'onPressEvent' | 'onShowAllDayEvents' | 'today'
> & {
  /**
   * Must be laid out for the same `days`: the `first` and `last` of its bars and the positions in
   * `hiddenCounts` are indexes into that list.
   */
  lane: Lane;
  /** Whether the columns have no room for more than a title. */
  isNarrow: boolean;
};

const CIRCLE = 28;
const BAR_HEIGHT = 24;
const GAP = 2;
/**
 * Keeps the strip visible on days without all-day events, where the rows alone would give a height
 * of 4.
 */
const LEAST_HEIGHT = 32;

/**
 * The cells lie in an absolute layer that fills the lane, and the bars are placed over them. A
 * cell has no right border, because the left border of its neighbour already draws that line.
 */
const useStyles = makeStyles(({ colors: { calendar } }) => ({
  lane: {
    flexDirection: 'row',
    paddingTop: 8,
    paddingBottom: 8,
    paddingLeft: HOURS_WIDTH,
    backgroundColor: calendar.background,
  },
  columns: { flex: 1 },
  days: { flexDirection: 'row' },
  day: { flex: 1, alignItems: 'center', gap: 2, paddingBottom: 4 },
  weekday: { textTransform: 'capitalize', color: calendar.typography.color.onSurface },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CIRCLE / 2,
  },
  number: { color: calendar.typography.color.primary },
  cells: { position: 'absolute', inset: 0, flexDirection: 'row' },
  cell: {
    flex: 1,
    borderWidth: 1,
    borderRightWidth: 0,
    borderColor: calendar.onPrimary,
    backgroundColor: calendar.onSurface,
  },
  firstCell: { borderTopLeftRadius: 4, borderBottomLeftRadius: 4 },
  place: { position: 'absolute', paddingHorizontal: 1 },
  bar: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    overflow: 'hidden',
    borderRadius: 4,
  },
  narrowBar: { paddingHorizontal: 4 },
  more: { justifyContent: 'center', backgroundColor: calendar.onPrimary },
  moreText: { color: calendar.typography.color.primary },
}));

/** The days with their all-day events, above the hours. */
export function CalendarHeader({ lane, days, mode, isNarrow, focused, ...props }: Props) {
  const { activeColor, today, onPressEvent, onShowAllDayEvents } = props;
  const styles = useStyles();
  const fontScale = useFontScale();
  // The distance from one row to the next: 26 at a font scale of 1, and 39 at 1.5. It grows with
  // the font so that enlarged titles still fit in their bars.
  const rowHeight = (BAR_HEIGHT + GAP) * fontScale;
  const hasHidden = lane.hiddenCounts.some((count) => count > 0);
  // The counts of hidden events take one more row, shared by all days. At a font scale of 1, two
  // rows give 2 * 26 + 4 = 56, and three rows with hidden events give 4 * 26 + 4 = 108.
  const height = Math.max(LEAST_HEIGHT, (lane.rowCount + Number(hasHidden)) * rowHeight + 2 * GAP);
  // Turns a row and an inclusive span of days into a position. In a week, row 1 from day 2 to day
  // 4 starts 28 from the top at a font scale of 1, about 28.6% from the left, and is 3/7 or about
  // 42.9% wide. The height leaves out the gap, which separates the rows.
  const getPlace = (row: number, first: number, last: number) => ({
    top: GAP + row * rowHeight,
    height: BAR_HEIGHT * fontScale,
    left: `${(100 * first) / days.length}%` as const,
    width: `${(100 * (last - first + 1)) / days.length}%` as const,
  });
  // The order matters for drawing: the cells come first and so lie behind the bars. A count stands
  // in row `lane.rowCount`, directly below the last row in use, so it cannot cover a bar. The view
  // of a single day has no titles above its column.
  return (
    <View testID="calendar-lane" style={styles.lane}>
      <View style={styles.columns}>
        {mode === CalendarViewType.day ? null : (
          <View style={styles.days}>
            {days.map((day) => (
              <DayColumnTitle key={day} day={day} color={day === today ? activeColor : undefined} />
            ))}
          </View>
        )}
        <View style={{ height }}>
          <View style={styles.cells}>
            {days.map((day, index) => (
              <View key={day} style={[styles.cell, index === 0 && styles.firstCell]} />
            ))}
          </View>
          {lane.bars.map(({ event, first, last, row }) => (
            <View key={`${event.recordId}-${event.slug}`} style={[styles.place, getPlace(row, first, last)]}>
              <EventBar
                event={event}
                isNarrow={isNarrow && first === last}
                focusedSince={getFocusTime(event, focused)}
                onPress={onPressEvent}
              />
            </View>
          ))}
          {lane.hiddenCounts.map((count, index) =>
            count > 0 ? (
              <View key={days[index]} style={[styles.place, getPlace(lane.rowCount, index, index)]}>
                <Touchable
                  testID="calendar-more"
                  onPress={() => onShowAllDayEvents(days[index]!)}
                  style={[styles.bar, styles.narrowBar, styles.more]}
                >
                  <ExtraSmallFont
                    numberOfLines={1}
                    maxFontSizeMultiplier={COMPACT_FONT_SCALE}
                    style={styles.moreText}
                  >
                    {`+ ${count}`}
                  </ExtraSmallFont>
                </Touchable>
              </View>
            ) : null,
          )}
        </View>
      </View>
    </View>
  );
}

/** The weekday and the number of a day; with a colour, in a circle. */
function DayColumnTitle({ day, color }: { day: number; color?: string }) {
  // The result is not used, as the texts below come from `dateFormat` and not from translation
  // keys.
  useTranslation();
  const styles = useStyles();
  // `day` is midnight UTC, so it has to be read as a wall clock. For 12 June, a plain `Date` on a
  // device in New York would give 11.
  const reading = asWallClock(day);
  return (
    <View style={styles.day}>
      <ExtraSmallFont maxFontSizeMultiplier={COMPACT_FONT_SCALE} style={styles.weekday}>
        {dateFormat(reading, 'EEE')}
      </ExtraSmallFont>
      <View style={[styles.circle, color ? { backgroundColor: color } : null]}>
        <ExtraSmallFont
          maxFontSizeMultiplier={COMPACT_FONT_SCALE}
          style={[styles.number, color ? { color: getTextColorOn(color) } : null]}
        >
          {reading.getDate()}
        </ExtraSmallFont>
      </View>
    </View>
  );
}

interface BarProps {
  event: CalendarEventModel;
  /**
   * Set for a bar on a single day in narrow columns. A bar across several days has room for its
   * due date mark even there.
   */
  isNarrow: boolean;
  /** See `getFocusTime`. */
  focusedSince?: number;
  onPress?: (event: CalendarEventModel) => void;
}

/**
 * As an observer, a bar renders again when MobX state that it reads while rendering changes,
 * without a new render of `CalendarHeader`.
 */
const EventBar = observer(function EventBar({ event, isNarrow, focusedSince, onPress }: BarProps) {
  const styles = useStyles();
  const { ground, text } = useEventColors(event);
  return (
    <Touchable
      testID="calendar-all-day-event"
      onPress={onPress && (() => onPress(event))}
      style={[styles.bar, isNarrow && styles.narrowBar, { backgroundColor: ground }]}
    >
      {focusedSince ? <HighLightBox curve="sharp" focusedSince={focusedSince} /> : null}
      {isNarrow ? null : <DueDateMark isOnColor event={event} />}
      <EventTitle isNarrow={isNarrow} event={event} Font={ExtraSmallFont} style={{ color: text }} />
    </Touchable>
  );
});
