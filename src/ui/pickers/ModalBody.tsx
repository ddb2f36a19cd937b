/*
 * Lays out a month calendar, a time row and a time sheet that all edit one date value held by the
 * caller. The stored value is turned into a displayed wall-clock date once per render, and the
 * children read from that. A picked day, a toggled time and a chosen time each produce a new value
 * that goes through one function before it reaches the caller, so nothing changes on screen until
 * the caller passes the new value back.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DateValue } from '@/fields/dates/DateValue';
import { dateFormat, getTimePattern } from '@/fields/dates/getDateFormat';
import { asWallClock, preciseToday } from '@/fields/dates/timeZone';
import { useKeptState } from '../hooks/useKeptState';
import { Divider } from '../lists/dividers';
import { makeStyles } from '../theme/makeStyles';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import type { DatesPeriod } from './calendarMarks';
import { ChooseTimeModal } from './ChooseTimeModal';
import { ClearButton } from './ClearButton';
import { KavroDatePicker } from './KavroDatePicker';
import { getDisplayDate, pickDay, toggleTime } from './pickerDates';
import { TimeRow } from './TimeRow';

export interface ModalBodyProps {
  value: DateValue;
  onChange: (value: DateValue) => void;
  /**
   * Called by the clear button, which is rendered only together with the time row.
   */
  onClear?: () => void;
  /** Receives the date whose time is reused later. */
  setDefaultTime?: (date: string) => void;
  /** Used when the date was cleared. */
  defaultTime?: string;
  is12hFormat: boolean;
  /** Whether a time can be added and the value cleared. */
  shouldAddTime?: boolean;
  datesPeriod?: DatesPeriod;
}

const useStyles = makeStyles(() => ({
  body: { paddingVertical: 10 },
  divider: { marginVertical: 0, marginHorizontal: 16, width: 'auto' },
}));

/** The content of every sheet that edits a date; the caller holds the value. */
export const ModalBody = observer(function ModalBody({
  value,
  onChange,
  onClear,
  setDefaultTime,
  defaultTime,
  is12hFormat,
  shouldAddTime = true,
  datesPeriod,
}: ModalBodyProps) {
  const styles = useStyles();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  const [isChoosingTime, setIsChoosingTime] = useKeptState('is choosing a time', () => false);
  // An empty or unreadable date becomes the current minute here, so the calendar and the time
  // button have something to show while the value itself stays empty.
  const displayDate = getDisplayDate(value);

  // A change may arrive without a date. It then keeps its other properties and takes defaultTime,
  // or the present date if defaultTime is empty too: with defaultTime '' and value.date
  // '2024-05-01', the caller receives '2024-05-01'.
  const passOn = (changed: DateValue) =>
    onChange(changed.date ? changed : { ...changed, date: defaultTime || value.date });
  const handleToggleTime = () => {
    // Remembers the current moment only when a time is being added; removing a time leaves the
    // remembered date alone.
    if (!value.include_time) setDefaultTime?.(preciseToday());
    passOn(toggleTime(value));
  };

  return (
    <View style={styles.body}>
      <KavroDatePicker
        solutionColor={adaptiveSolutionColor}
        currentDate={displayDate}
        datesPeriod={datesPeriod}
        onDateSelect={({ dateString }) => passOn(pickDay(value, dateString))}
      />
      {shouldAddTime ? (
        <>
          <Divider style={styles.divider} />
          <TimeRow
            hasTime={value.include_time}
            displayTime={dateFormat(asWallClock(displayDate), getTimePattern(is12hFormat))}
            color={theme.colors.texts.labelGray}
            onToggle={handleToggleTime}
            onTimePress={() => setIsChoosingTime(true)}
            isCentredWithoutTime
          />
          <Divider style={styles.divider} />
          <ClearButton onPress={() => onClear?.()} />
        </>
      ) : null}
      <ChooseTimeModal
        value={{ ...value, date: displayDate }}
        onChange={passOn}
        setDefaultTime={setDefaultTime}
        isVisible={isChoosingTime}
        handleClose={() => setIsChoosingTime(false)}
        is12hFormat={is12hFormat}
      />
    </View>
  );
});
