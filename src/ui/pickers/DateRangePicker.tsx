import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DateValue } from '@/fields/dates/DateValue';
import { isTwelveHours } from '@/fields/dates/getDateFormat';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useKeptState } from '../hooks/useKeptState';
import { useColorDarkMode } from '../theme/useColorDarkMode';
import { ChooseTimeModal } from './ChooseTimeModal';
import { KavroDatePicker } from './KavroDatePicker';
import { getDisplayDate, pickDay, toggleTime } from './pickerDates';
import { TimePicker } from './TimePicker';

export interface DateRangePickerProps {
  dateFieldValue: DateValue;
  onChange: (value: DateValue) => void;
  shouldDisabledTimeChange?: boolean;
  /** Earlier days than this one ("yyyy-MM-dd") are disabled. */
  minDate?: string;
  shouldHideTime?: boolean;
  primaryColor?: string;
}

/** Edits a single date, despite its name: a month calendar with a row for the time. */
export const DateRangePicker = observer(function DateRangePicker({
  dateFieldValue,
  onChange,
  shouldDisabledTimeChange = false,
  minDate,
  shouldHideTime = false,
  primaryColor,
}: DateRangePickerProps) {
  const { currentSolution } = useCurrentSolution();
  const { adaptiveSolutionColor } = useColorDarkMode(primaryColor || currentSolution.logo_color);
  const is12hFormat = isTwelveHours(useStores().userPreferencesStore.selectedLocale);
  const [isChoosingTime, setIsChoosingTime] = useKeptState('is choosing a time', () => false);
  const displayDate = getDisplayDate(dateFieldValue);

  return (
    <View>
      <KavroDatePicker
        solutionColor={adaptiveSolutionColor}
        currentDate={displayDate}
        minDate={minDate}
        onDateSelect={({ dateString }) => onChange(pickDay(dateFieldValue, dateString))}
      />
      {shouldHideTime ? null : (
        <>
          <TimePicker
            dateFieldValue={dateFieldValue}
            defaultTime={displayDate}
            is12hFormat={is12hFormat}
            shouldDisabledTimeChange={shouldDisabledTimeChange}
            onAddTimePress={() => onChange(toggleTime(dateFieldValue))}
            onTimePress={() => setIsChoosingTime(true)}
          />
          <ChooseTimeModal
            activeColor={adaptiveSolutionColor}
            value={{ date: displayDate, include_time: true }}
            isVisible={isChoosingTime}
            is12hFormat={is12hFormat}
            handleClose={() => setIsChoosingTime(false)}
            onChange={onChange}
          />
        </>
      )}
    </View>
  );
});
