import { memo, useCallback, useMemo } from 'react';
import { ScrollView, View } from 'react-native';
import { sortDayEvents } from '@/fields/dates/calendarEvents';
import { getDateWithoutTime } from '@/fields/dates/timeZone';
import { Colors } from '@/model/colors/Colors';
import { useComponentSize } from '@/ui/hooks/useComponentSize';
import { MonthCalendar } from '@/ui/pickers/MonthCalendar';
import type { CalendarDayData } from '@/ui/pickers/monthDays';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import type { CalendarModeProps } from '../CalendarModeProps';
import { SUNDAY } from '../calendarModes';
import { fileByDay } from '../eventDays';
import { EventList } from '../list/EventList';
import { getMarkedDates } from './getMarkedDates';

/** With this width, the list is beside the month. */
const WIDE = 700;

const useStyles = makeStyles(({ colors: { calendar } }) => ({
  body: { flex: 1, minHeight: 0 },
  wideBody: { flexDirection: 'row' },
  // Scrolls only in windows that are lower than a month.
  month: {
    flexGrow: 0,
    paddingTop: 4,
    paddingBottom: 8,
    borderBottomWidth: 1,
    borderColor: calendar.bigCalendar.borderColor,
    backgroundColor: calendar.bigCalendar.calendarBackground,
  },
  wideMonth: { width: '45%', maxWidth: 480, borderRightWidth: 1, borderBottomWidth: 0 },
}));

/** A month with dots on the days that have events, and the events of the selected day. */
export const CalendarMonth = memo(function CalendarMonth({
  events,
  days,
  selectedDay,
  today,
  activeColor,
  focused,
  onSelectDay,
  onTurnPage,
  onPressEvent,
}: CalendarModeProps) {
  const styles = useStyles();
  const { isLightTheme } = useTheme().currentTheme;
  const [{ width }, onLayout] = useComponentSize();
  const isWide = Number(width) >= WIDE;

  const current = getDateWithoutTime(selectedDay);
  const filed = useMemo(() => fileByDay(events, days), [events, days]);
  // As a text, because the days render again with each new object, and others change records all the time.
  const counts = filed.map(({ length }) => length).join();
  const marks = useMemo(
    () =>
      getMarkedDates({
        days,
        counts: counts.split(',').map(Number),
        selectedDay,
        today,
        dotColor: isLightTheme ? Colors.custom18 : Colors.custom16,
        activeColor,
      }),
    [days, counts, selectedDay, today, isLightTheme, activeColor],
  );
  const dayEvents = useMemo(
    () => sortDayEvents(filed[days.indexOf(selectedDay)] ?? []),
    [filed, days, selectedDay],
  );
  const onDayPress = useCallback(({ timestamp }: CalendarDayData) => onSelectDay(timestamp), [onSelectDay]);
  return (
    <View onLayout={onLayout} style={[styles.body, isWide && styles.wideBody]}>
      <ScrollView
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        style={[styles.month, isWide && styles.wideMonth]}
      >
        <MonthCalendar
          current={current}
          marks={marks}
          weekStartsOn={SUNDAY}
          onSwipe={onTurnPage}
          onDayPress={onDayPress}
        />
      </ScrollView>
      <EventList
        rows={dayEvents}
        page={selectedDay}
        focused={focused}
        activeColor={activeColor}
        onPressEvent={onPressEvent}
      />
    </View>
  );
});
