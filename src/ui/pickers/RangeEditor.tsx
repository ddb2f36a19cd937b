/*
 * Edits a date range through a single calendar by treating the active end as an ordinary date
 * value. Two boxes show the ends and switch between them, and a change is merged into the range by
 * the helpers from dateRangeEditing, which also return the end to activate next. The range and the
 * active end belong to the caller; the only state kept here is the default date for emptied
 * values.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import {
  addTimeToRange,
  calendarTransformValue,
  clearRangeDate,
  onDateRangeChange,
  Range,
} from '@/fields/dates/dateRangeEditing';
import { isIncludeYear } from '@/fields/dates/dateRanges';
import type { DateRangeValue, DateValue } from '@/fields/dates/DateValue';
import { getFormattedDate, isTwelveHours } from '@/fields/dates/getDateFormat';
import { serverToLocalDate } from '@/fields/dates/timeZone';
import { useStores } from '@/stores/useStores';
import { makeStyles } from '../theme/makeStyles';
import { DateRangeBox } from './DateRangeBox';
import { ModalBody } from './ModalBody';

type Props = {
  range: DateRangeValue;
  setRange: (range: DateRangeValue) => void;
  startTitle: string;
  endTitle: string;
  /** The active end. */
  focus: Range;
  setFocus: (range: Range) => void;
};

const useStyles = makeStyles(() => ({
  boxes: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingTop: 16 },
}));

/**
 * Converts a stored end to the wall-clock text that the calendar marks need. In Berlin,
 * '2024-05-31T22:30:00Z' with a time becomes '2024-06-01T00:30:00.000Z', so June 1 is marked. An
 * empty end stays '', which getPeriodMarks leaves out.
 */
const toShownDate = ({ date, include_time }: DateValue) => ({
  date: date ? serverToLocalDate(date, include_time).toISOString() : ('' as const),
  include_time,
});

/** A calendar for a date range: it edits the end whose box is active. */
export const RangeEditor = observer(function RangeEditor({
  range,
  setRange,
  startTitle,
  endTitle,
  focus,
  setFocus,
}: Props) {
  const styles = useStyles();
  const { selectedLocale } = useStores().userPreferencesStore;
  // Shared by both ends. While it is empty, ModalBody falls back to the date of the active end.
  const [defaultTime, setDefaultTime] = useState('');
  const value = calendarTransformValue(range, focus);

  const change = (picked: DateValue) => {
    // Looks at the end as it was before the change: a time arriving at an end that had no date
    // takes a separate path from an ordinary change of day or time.
    const isTimeWithoutDay = picked.include_time && !value.date;
    const apply = isTimeWithoutDay ? addTimeToRange : onDateRangeChange;
    const { changedRange, focusedRange } = apply(range, picked, focus);
    // Both results must be applied, since the helper decides which end is active afterwards.
    setRange(changedRange);
    setFocus(focusedRange);
  };
  // The year is decided from the whole range, so both boxes show it or both omit it.
  const getText = (dateValue: DateValue) =>
    getFormattedDate({
      dateValue,
      displayFormat: DateDisplayFormat.standard,
      locale: selectedLocale,
      isIncludeYear: isIncludeYear(range),
    });
  // Passing datesPeriod makes the calendar mark the range instead of only the active day, even
  // while both ends are empty.
  return (
    <ScrollView>
      <View style={styles.boxes}>
        <DateRangeBox
          title={startTitle}
          text={getText(range.from_date)}
          isActive={focus === Range.start}
          onSelect={() => setFocus(Range.start)}
        />
        <DateRangeBox
          title={endTitle}
          text={getText(range.to_date)}
          isActive={focus === Range.end}
          onSelect={() => setFocus(Range.end)}
        />
      </View>
      <ModalBody
        value={value}
        onChange={change}
        onClear={() => setRange(clearRangeDate(range, focus))}
        defaultTime={defaultTime}
        setDefaultTime={setDefaultTime}
        is12hFormat={isTwelveHours(selectedLocale)}
        datesPeriod={{ start: toShownDate(range.from_date), end: toShownDate(range.to_date) }}
      />
    </ScrollView>
  );
});
