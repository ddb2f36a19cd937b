import DateTimePicker from '@react-native-community/datetimepicker';
import type { TimeWheelProps } from './TimeWheel.types';

export function TimeWheel({ minutes, onChange, is12hFormat, textColor }: TimeWheelProps) {
  return (
    <DateTimePicker
      mode="time"
      display="spinner"
      // The picker works on a date. UTC has no daylight saving time, so no hour is skipped or repeated.
      timeZoneName="UTC"
      value={new Date(Date.UTC(2000, 0, 1, 0, minutes))}
      onValueChange={(_event, date) => onChange(date.getUTCHours() * 60 + date.getUTCMinutes())}
      // The locale decides between 12 and 24 hours, whatever the device setting.
      locale={is12hFormat ? 'en' : 'sv'}
      textColor={textColor}
    />
  );
}
