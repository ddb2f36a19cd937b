import { View } from 'react-native';
import { formatWallClock } from '@/fields/dates/formatWallClock';
import { asWallClock } from '@/fields/dates/timeZone';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { AddIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { DayTitle } from '../DayTitle';
import type { DayStart } from '../eventDays';

interface Props {
  day: DayStart;
  color: string;
  /** Undefined where the member cannot create records. */
  onAddEvent?: (day: DayStart) => void;
}

const useStyles = makeStyles(({ colors }) => ({
  line: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
  },
  text: { flexShrink: 1, color: colors.calendar.typography.color.onSurface },
}));

/** The header of a day in a list of events, with a button that creates a record on this day. */
export function ListHeader({ day, color, onAddEvent }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const reading = asWallClock(day);
  return (
    <View style={styles.line}>
      <DayTitle day={reading} pattern="eeee, MMM dd, yyyy" Font={SmallFont} style={styles.text} />
      {onAddEvent ? (
        <Touchable
          testID={`add-event-${formatWallClock(reading, 'yyyy-MM-dd')}`}
          accessibilityLabel={t('calendar.add-new-record')}
          hitSlop={12}
          onPress={() => onAddEvent(day)}
        >
          <AddIcon size={20} fill={color} />
        </Touchable>
      ) : null}
    </View>
  );
}
