import { observer } from 'mobx-react-lite';
import { isTwelveHours } from '@/fields/dates/getDateFormat';
import { type TimeOfDay, timeToUtcDate } from '@/fields/dates/timeOfDay';
import { useStores } from '@/stores/useStores';
import { ChooseTimeModal } from './ChooseTimeModal';

type Props = {
  value: TimeOfDay;
  /** Receives a date whose UTC time is the selected time; an empty string after Clear. */
  onChange: (time: string) => void;
  isVisible: boolean;
  handleClose: () => void;
  activeColor?: string;
};

/** The time wheel for a time of day, independent of time zones. */
export const TimePickerDataProvider = observer(function TimePickerDataProvider({
  value,
  onChange,
  ...sheet
}: Props) {
  const { selectedLocale } = useStores().userPreferencesStore;
  return (
    <ChooseTimeModal
      {...sheet}
      value={{ date: timeToUtcDate(value) }}
      onChange={({ date }) => onChange(date)}
      is12hFormat={isTwelveHours(selectedLocale)}
      isTimeInUTC={false}
      hasClear
    />
  );
});
