import { addHours } from 'date-fns/addHours';
import { observer } from 'mobx-react-lite';
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { hours } from '@/fields/dates/calendarLayout';
import { formatHour } from '@/fields/dates/formatClock';
import { asWallClock } from '@/fields/dates/timeZone';
import { COMPACT_FONT_SCALE, FontSize } from '@/ui/theme/FontSize';
import { makeStyles } from '@/ui/theme/makeStyles';
import { Typography } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';
import type { CalendarModeProps } from '../CalendarModeProps';
import type { DayStart } from '../eventDays';
import { HOURS_WIDTH } from './gridSizes';

const useStyles = makeStyles(({ colors: { calendar } }) => ({
  labels: { width: HOURS_WIDTH },
  label: { alignItems: 'center' },
  labelText: { top: -8 },
  cell: {
    flex: 1,
    borderLeftWidth: 1,
    borderBottomWidth: 1,
    borderColor: calendar.onPrimary,
    backgroundColor: calendar.onSurface,
  },
  firstCell: { borderTopWidth: 1 },
}));

const toDigits = (hour: number) => String(hour).padStart(2, '0');
const toReading = (hour: number) => asWallClock(`2000-01-01T${toDigits(hour)}:00:00.000Z`);

/** The hours beside the grid. */
export const HourGuideColumn = observer(function HourGuideColumn({ cellHeight }: { cellHeight: number }) {
  const styles = useStyles();
  const { calendar } = useTheme().currentTheme.colors;
  return (
    <View style={styles.labels}>
      {hours.map((hour) => (
        <View key={hour} style={[styles.label, { height: cellHeight }]}>
          <Typography
            fontSize={FontSize.XXS}
            maxFontSizeMultiplier={COMPACT_FONT_SCALE}
            color={calendar.typography.color.onSurface}
            style={styles.labelText}
          >
            {formatHour(toReading(hour))}
          </Typography>
        </View>
      ))}
    </View>
  );
});

interface CellsProps {
  day: DayStart;
  onCreate: CalendarModeProps['onCreate'];
}

/** The hours of a day; a press creates a record. */
export const HourGuideCells = memo(function HourGuideCells({ day, onCreate }: CellsProps) {
  const styles = useStyles();
  return hours.map((hour) => (
    <Pressable
      key={hour}
      testID={`hour-${toDigits(hour)}`}
      // With a keyboard, records are created by the "add record" button, not by one of 168 tab stops.
      tabIndex={-1}
      disabled={!onCreate}
      onPress={() => onCreate?.({ start: addHours(asWallClock(day), hour).toISOString(), includeTime: true })}
      style={[styles.cell, hour === 0 && styles.firstCell]}
    />
  ));
});
