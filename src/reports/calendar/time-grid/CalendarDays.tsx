import { type ComponentRef, memo, useEffect, useMemo, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { isAllDayEvent } from '@/fields/dates/calendarEvents';
import { useComponentSize } from '@/ui/hooks/useComponentSize';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { makeStyles } from '@/ui/theme/makeStyles';
import { CalendarHeader } from '../all-day/CalendarHeader';
import { layOutLane } from '../all-day/layOutLane';
import { type CalendarModeProps, getFocusTime } from '../CalendarModeProps';
import { getDaySpan } from '../eventDays';
import { CalendarEvent } from './CalendarEvent';
import { getOverlapOffset, HOURS_WIDTH, MIN_HEIGHT, NARROW } from './gridSizes';
import { HourGuideCells, HourGuideColumn } from './HourGuide';
import { getTimedDay, layOutDay } from './layOutDay';
import { NowIndicator } from './NowIndicator';

/** Room for the label of the first hour, and below the last one for the "add record" button. */
const PADDING_TOP = 8;
const PADDING_BOTTOM = 96;
/** The most that the days and their all-day events take of the height: on a phone on its side, no hour would be left. */
const HEADER_SHARE = 0.6;

const useStyles = makeStyles(({ colors: { calendar } }) => ({
  body: { flex: 1, minHeight: 0, backgroundColor: calendar.background },
  header: { flexGrow: 0, flexShrink: 0 },
  content: { flexDirection: 'row', paddingTop: PADDING_TOP, paddingBottom: PADDING_BOTTOM },
  day: { flex: 1, overflow: 'hidden' },
}));

/** One or several days: the all-day events above the hours with the timed ones. */
export const CalendarDays = memo(function CalendarDays(props: CalendarModeProps) {
  const { mode, events, days, today, focused, onCreate, onPressEvent } = props;
  const styles = useStyles();
  const fontScale = useFontScale();
  const [size, onLayout] = useComponentSize();
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const cellHeight = (Math.max(MIN_HEIGHT, Number(size.height)) * fontScale) / 24;
  const columnWidth = Math.max(0, Number(size.width) - HOURS_WIDTH) / days.length;
  const isNarrow = columnWidth < NARROW;

  const focusedEvent = focused?.event;
  const { lane, columns } = useMemo(() => {
    const [allDay, timed]: [CalendarEventModel[], CalendarEventModel[]] = [[], []];
    for (const event of events) {
      if (!getDaySpan(event, days)) continue;
      (isAllDayEvent(event.fieldType, event.fromDate, event.toDate) ? allDay : timed).push(event);
    }
    const timedColumns = days.map((day) => layOutDay(timed.filter((event) => getTimedDay(event) === day)));
    const allDayLane = layOutLane(allDay, days, focusedEvent);
    const hiddenCounts = allDayLane.hiddenCounts.map((count, day) => count + timedColumns[day]!.hiddenCount);
    return { lane: { ...allDayLane, hiddenCounts }, columns: timedColumns };
  }, [events, days, focusedEvent]);

  useEffect(() => {
    if (!focused?.event.fromDate.include_time) return;
    scroller.current?.scrollTo({ y: cellHeight * focused.event.fromDate.date.getHours(), animated: true });
  }, [focused, cellHeight]);

  return (
    <View onLayout={onLayout} style={styles.body}>
      <ScrollView
        nestedScrollEnabled
        bounces={false}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={[styles.header, { maxHeight: HEADER_SHARE * Number(size.height) || undefined }]}
      >
        <CalendarHeader {...props} lane={lane} isNarrow={isNarrow} />
      </ScrollView>
      <ScrollView
        ref={scroller}
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        testID="calendar-hours"
        showsVerticalScrollIndicator={false}
      >
        <View style={styles.content}>
          <HourGuideColumn cellHeight={cellHeight} />
          {columns.map(({ boxes }, index) => {
            const day = days[index]!;
            const highestOrder = Math.max(0, ...boxes.map(({ order }) => order));
            const offset = getOverlapOffset(mode, columnWidth, highestOrder);
            return (
              <View key={day} testID="calendar-day-column" style={[styles.day, { height: 24 * cellHeight }]}>
                <HourGuideCells day={day} onCreate={onCreate} />
                {boxes.map(({ event, top, height, order }) => (
                  <CalendarEvent
                    key={`${event.recordId}-${event.slug}`}
                    event={event}
                    top={top}
                    height={height}
                    left={order * offset}
                    order={order}
                    width={columnWidth - order * offset}
                    focusedSince={getFocusTime(event, focused)}
                    onPress={onPressEvent}
                  />
                ))}
                {day === today ? <NowIndicator /> : null}
              </View>
            );
          })}
        </View>
      </ScrollView>
    </View>
  );
});
