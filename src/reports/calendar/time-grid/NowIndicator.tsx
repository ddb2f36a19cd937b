import { View } from 'react-native';
import { getRelativeTopInDay } from '@/fields/dates/calendarLayout';
import { useMinute } from '@/fields/dates/useMinute';
import { MINUTE } from '@/fields/dates/useToday';
import { makeStyles } from '@/ui/theme/makeStyles';

const RED = '#ff5757';

const useStyles = makeStyles(() => ({
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 10_000,
    height: 1,
    backgroundColor: RED,
    pointerEvents: 'none',
  },
  mark: {
    position: 'absolute',
    top: -3,
    left: -3,
    width: 7,
    height: 7,
    borderRadius: 4,
    backgroundColor: RED,
  },
}));

/** The line across today's column at the current time. */
export function NowIndicator() {
  const styles = useStyles();
  const now = new Date(useMinute() * MINUTE);
  return (
    <View testID="now-indicator" style={[styles.line, { top: `${getRelativeTopInDay(now)}%` }]}>
      <View style={styles.mark} />
    </View>
  );
}
