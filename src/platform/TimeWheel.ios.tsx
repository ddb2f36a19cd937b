import DateTimePicker from '@react-native-community/datetimepicker';
import type { TimeWheelProps } from './TimeWheel.types';

export function TimeWheel({ minutes, onChange, is12hFormat, textColor }: TimeWheelProps) {
  return (
    <DateTimePicker
      mode="time"
      display="spinner"
      // The wheel works on a date; in UTC no hour of it is ever left out or shown twice.
      timeZoneName="UTC"
      value={new Date(Date.UTC(2000, 0, 1, 0, minutes))}
      onValueChange={(_event, date) => onChange(date.getUTCHours() * 60 + date.getUTCMinutes())}
      // Its face follows the language, not the setting of the device.
      locale={is12hFormat ? 'en' : 'sv'}
      textColor={textColor}
    />
  );
}
