/*
 * Edits both ends of a date range with one shared calendar. The range is local state: a picked
 * date goes through onDateRangeChange together with the active end, and the result gives both the
 * new range and the end to activate next. Nothing is saved until done is pressed, when the
 * caller's `complete` finishes the range and the result is compared with the opening one.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { DateDisplayFormat } from '@/fields/dates/dateDisplayFormats';
import {
  calendarTransformValue,
  clearRangeDate,
  initialDateRange,
  onDateRangeChange,
  Range,
} from '@/fields/dates/dateRangeEditing';
import { isIncludeYear } from '@/fields/dates/dateRanges';
import type { DateRangeValue, DateValue } from '@/fields/dates/DateValue';
import { getFormattedDate, isTwelveHours } from '@/fields/dates/getDateFormat';
import { serverToLocalDate } from '@/fields/dates/timeZone';
import { useStores } from '@/stores/useStores';
import { DateRangeBox } from '@/ui/pickers/DateRangeBox';
import { ModalBody } from '@/ui/pickers/ModalBody';
import { makeStyles } from '@/ui/theme/makeStyles';
import { isEqual } from '@/utils/lists';
import { EditSheetHeader } from './EditSheetHeader';
import { useEditModal } from './useEditModal';

interface Props {
  startTitle: string;
  endTitle: string;
  /** The active end. The caller holds this state, so that it survives closing the modal. */
  focus: Range;
  setFocus: (range: Range) => void;
  /** Completes the draft when "Done" is pressed. */
  complete: (range: DateRangeValue) => DateRangeValue;
}

const useStyles = makeStyles(() => ({
  boxes: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingTop: 16 },
}));

/**
 * An end without a date skips the time zone conversion and is passed to the calendar as ''.
 */
const toShownDate = ({ date, include_time }: DateValue) => ({
  date: date ? serverToLocalDate(date, include_time).toISOString() : ('' as const),
  include_time,
});

/** A calendar for a date range: it edits the end whose box is active. */
export const RangeEditor = observer(function RangeEditor(props: Props) {
  const { startTitle, endTitle, focus, setFocus, complete } = props;
  const styles = useStyles();
  const { selectedLocale } = useStores().userPreferencesStore;
  const { field, value, done, close } = useEditModal();
  // Held here once for both ends, because a single ModalBody serves whichever end is active.
  const [defaultTime, setDefaultTime] = useState('');
  // Computed on the first render and never set again, so it stays the range to compare with even
  // if `value` changes. `finish` compares it with the completed draft, so if `complete` alters an
  // untouched range, that result is saved too.
  const [firstRange] = useState(() => initialDateRange(value as DateRangeValue | null));
  const [range, setRange] = useState(firstRange);

  // The range and the focus are taken from the same result, so the active box and the calendar
  // move on together after a pick. Clearing, by contrast, sets only the range and leaves the same
  // end active.
  const change = (picked: DateValue) => {
    const { changedRange, focusedRange } = onDateRangeChange(range, picked, focus);
    setRange(changedRange);
    setFocus(focusedRange);
  };
  // If the dates are unchanged, keep the stored value, which has additional properties.
  const finish = () => (isEqual(complete(range), firstRange) ? close() : done(complete(range)));
  // Whether to show the year is decided from the whole range, not from the single date, so both
  // boxes follow the same choice.
  const getText = (dateValue: DateValue) =>
    getFormattedDate({
      dateValue,
      displayFormat: DateDisplayFormat.standard,
      locale: selectedLocale,
      isIncludeYear: isIncludeYear(range),
    });
  return (
    <>
      <EditSheetHeader title={field.label} onDone={finish} />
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
          value={calendarTransformValue(range, focus)}
          onChange={change}
          onClear={() => setRange(clearRangeDate(range, focus))}
          defaultTime={defaultTime}
          setDefaultTime={setDefaultTime}
          is12hFormat={isTwelveHours(selectedLocale)}
          datesPeriod={{ start: toShownDate(range.from_date), end: toShownDate(range.to_date) }}
        />
      </ScrollView>
    </>
  );
});
