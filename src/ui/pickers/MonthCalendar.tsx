/*
 * Shows a grid of 42 days and keeps the visible month in its own state, apart from the selected
 * day, which the caller controls. The header, swipes and the imperative handle can all move the
 * month, and a new day in the current prop brings it back. Marks are looked up by day string and
 * handed to memoized cells, which draw the band, circle, number and dots and report presses. Days
 * are handled as midnight UTC timestamps throughout, so the device's time zone cannot shift them.
 */
import { memo, type ReactNode, type Ref, useImperativeHandle, useMemo, useState } from 'react';
import { Pressable, View } from 'react-native';
import { formatWallClock } from '@/fields/dates/formatWallClock';
import { localizePattern } from '@/fields/dates/localizePattern';
import { asWallClock } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { getTextColorOn } from '../theme/colors';
import { COMPACT_FONT_SCALE } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { ExtraSmallFont, MediumFont } from '../theme/typography';
import type { CalendarMarks, DayMark } from './calendarMarks';
import { getMonthSwipe } from './getMonthSwipe';
import {
  type CalendarDayData,
  type CalendarMonth,
  getDayData,
  getMonthStart,
  getMonthWeeks,
} from './monthDays';

const MONDAY = 1;
/**
 * Must stay larger than the circle: the band's offset is half the difference, (44 - 36) / 2 = 4,
 * which lines it up with the centred circle.
 */
const CELL_HEIGHT = 44;
const CIRCLE = 36;

export interface MonthCalendarHandle {
  /** Switches to another month. */
  updateMonth: (date: CalendarMonth) => void;
}

export interface MonthCalendarProps {
  /** A day or date string; the calendar shows its month, and returns to it when the day changes. */
  current: string;
  /**
   * Keyed by "yyyy-MM-dd"; a day without an entry is drawn plain.
   */
  marks?: CalendarMarks;
  /** Earlier days are disabled. */
  minDate?: string;
  onDayPress?: (day: CalendarDayData) => void;
  /** Receives the number of months of a swipe, instead of the calendar itself: change `current` then. */
  onSwipe?: (count: number) => void;
  /** The first day of the week, Monday by default; 0 is Sunday. */
  weekStartsOn?: number;
  /**
   * Gets the visible month's first day and a function that moves by a number of months, negative
   * for earlier ones. That function moves the calendar itself even when onSwipe is set.
   */
  renderHeader?: (month: CalendarDayData, addMonth: (count: number) => void) => ReactNode;
  ref?: Ref<MonthCalendarHandle>;
}

/** React Native's types lack it. Only cells of this kind can be selected. */
const cellRole = { role: 'gridcell' } as object;

/**
 * bandStart and bandEnd cut the band at the middle of the cell, so a range begins and ends beneath
 * its filled circles while the days between are covered from edge to edge.
 */
const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  calendar: { paddingHorizontal: 12 },
  week: { flexDirection: 'row' },
  weekday: {
    flex: 1,
    paddingVertical: 8,
    textAlign: 'center',
    color: colors.calendar.bigCalendar.textSectionTitleColor,
  },
  cell: { flex: 1 },
  day: { height: CELL_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  band: { position: 'absolute', top: (CELL_HEIGHT - CIRCLE) / 2, height: CIRCLE, left: 0, right: 0 },
  bandStart: { left: '50%' },
  bandEnd: { right: '50%' },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
  number: {
    fontWeight: '400',
    color: isLightTheme ? colors.calendar.bigCalendar.dayTextColor : colors.main.light,
  },
  selectedNumber: { opacity: 1, fontWeight: '600' },
  disabledNumber: { color: colors.texts.gray, opacity: 0.6 },
  dots: { position: 'absolute', bottom: 3, flexDirection: 'row', gap: 2 },
  // Inside the circle.
  selectedDots: { bottom: 8 },
  dot: { width: 4, height: 4, borderRadius: 2 },
}));

/** One month as a grid of six weeks, with highlighted days. */
export function MonthCalendar({
  current,
  marks = {},
  minDate = '',
  onDayPress,
  onSwipe,
  weekStartsOn = MONDAY,
  renderHeader,
  ref,
}: MonthCalendarProps) {
  const styles = useStyles();
  const { i18n } = useTranslation();
  // Only the day part counts: a new time on the same day must not pull the calendar back from a
  // month the member has moved to.
  const currentDay = current.slice(0, 10);
  // The day is stored beside the month so that a later render can tell whether the prop has
  // changed since the month was chosen.
  const [shown, setShown] = useState({ currentDay, month: getMonthStart(current) });
  let { month } = shown;
  // Adjusts the state during rendering instead of in an effect, so the old month is not painted
  // first. The local month is replaced too, because shown still holds the old one in this pass.
  // Storing the new day makes the condition false next time, which ends the repetition.
  if (shown.currentDay !== currentDay) {
    month = getMonthStart(current);
    setShown({ currentDay, month });
  }

  const showMonth = (next: CalendarDayData) => {
    // Compares timestamps because getDayData builds a new object on each call. Storing the
    // unchanged currentDay keeps the check above from undoing the move.
    if (next.timestamp !== month.timestamp) setShown({ currentDay, month: next });
  };
  // Counts from the visible month, not the selected day, and may cross a year: one month after
  // December 2024 is 2025-01-01.
  const addMonth = (count: number) => showMonth(getMonthStart(month.dateString, count));
  // Without a dependency list the handle is renewed after each render, so updateMonth compares
  // against the month now visible. Its month runs from 1 to 12 while Date.UTC counts from 0, hence
  // the minus one; the day it is given is ignored.
  useImperativeHandle(ref, () => ({
    updateMonth: ({ year, month: number }) => showMonth(getDayData(Date.UTC(year, number - 1, 1))),
  }));

  const swipeHandlers = getMonthSwipe(onSwipe ?? addMonth);
  const { timestamp } = month;
  // Depends on the timestamp rather than the month object, so the day objects keep their identity
  // between renders and do not by themselves make the memoized cells render again. For May 2024,
  // which starts on a Wednesday, and weeks from Monday, the grid starts two days earlier, on April
  // 29.
  const weeks = useMemo(() => getMonthWeeks(timestamp, weekStartsOn), [timestamp, weekStartsOn]);
  // The first week supplies the weekday titles, so they follow weekStartsOn without a separate
  // list.
  return (
    <View>
      {renderHeader?.(month, addMonth)}
      <View role="grid" style={styles.calendar} {...swipeHandlers}>
        <View role="row" style={styles.week}>
          {weeks[0]?.map(({ timestamp }) => (
            <ExtraSmallFont
              key={timestamp}
              role="columnheader"
              maxFontSizeMultiplier={COMPACT_FONT_SCALE}
              style={styles.weekday}
            >
              {formatWallClock(asWallClock(timestamp), 'EEEEEE', i18n.language)}
            </ExtraSmallFont>
          ))}
        </View>
        {weeks.map((week) => (
          <View key={week[0]?.timestamp} role="row" style={styles.week}>
            {week.map((day) => (
              <Day
                key={day.timestamp}
                day={day}
                mark={marks[day.dateString]}
                isOutside={day.month !== month.month}
                isDisabled={day.dateString < minDate}
                language={i18n.language}
                onPress={onDayPress}
              />
            ))}
          </View>
        ))}
      </View>
    </View>
  );
}

interface DayProps {
  day: CalendarDayData;
  mark?: DayMark;
  /**
   * The day belongs to a neighbouring month. It is greyed but can still be pressed, unlike a
   * disabled one.
   */
  isOutside: boolean;
  /**
   * Found by comparing strings, which matches date order for "yyyy-MM-dd". The default '' disables
   * nothing, and a minDate with a time part would also disable its own day, since '2024-05-15'
   * sorts before '2024-05-15T00:00'.
   */
  isDisabled: boolean;
  language: string;
  onPress?: (day: CalendarDayData) => void;
}

const Day = memo(function Day({ day, mark, isOutside, isDisabled, language, onPress }: DayProps) {
  const styles = useStyles();
  // With the number as it is shown, not "1st", for members who press by voice.
  const pattern = localizePattern('EEEE, MMMM d, yyyy', language);
  // Today's mark is also "selected" but with a transparent colour, which only tints the number; it
  // must not be announced or styled as the chosen day.
  const isSelected = !!mark?.selected && mark.selectedColor !== 'transparent';
  // The band comes before the circle so that the circle covers it. In the number's style list
  // later entries win: a mark's selectedTextColor overrides both the grey of a disabled day and
  // the contrast colour of a filled one.
  return (
    <View {...cellRole} aria-selected={isSelected} style={styles.cell}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={formatWallClock(asWallClock(day.timestamp), pattern, language)}
        accessibilityState={{ selected: isSelected, disabled: isDisabled }}
        testID={`calendar-day-${day.dateString}`}
        disabled={isDisabled}
        onPress={() => onPress?.(day)}
        style={styles.day}
      >
        {({ pressed }) => (
          <>
            {mark?.band ? (
              <View
                style={[
                  styles.band,
                  mark.band.isStart && styles.bandStart,
                  mark.band.isEnd && styles.bandEnd,
                  { backgroundColor: mark.band.color },
                ]}
              />
            ) : null}
            <View
              style={[
                styles.circle,
                isSelected && { backgroundColor: mark?.selectedColor },
                pressed && styles.pressed,
              ]}
            >
              <MediumFont
                maxFontSizeMultiplier={COMPACT_FONT_SCALE}
                style={[
                  styles.number,
                  (isOutside || isDisabled) && styles.disabledNumber,
                  isSelected && [styles.selectedNumber, { color: getTextColorOn(mark?.selectedColor) }],
                  mark?.selectedTextColor ? { color: mark.selectedTextColor, opacity: 1 } : null,
                ]}
              >
                {day.day}
              </MediumFont>
            </View>
            {mark?.dots?.length ? (
              <View style={[styles.dots, isSelected && styles.selectedDots]}>
                {mark.dots.map((dot, index) => (
                  <View
                    key={index}
                    style={[
                      styles.dot,
                      { backgroundColor: (isSelected && dot.selectedDotColor) || dot.color },
                    ]}
                  />
                ))}
              </View>
            ) : null}
          </>
        )}
      </Pressable>
    </View>
  );
});
