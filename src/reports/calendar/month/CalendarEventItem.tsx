import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { DueDateMark } from '../DueDateMark';
import { EventTitle } from '../EventTitle';
import { HighLightBox } from '../HighLightBox';
import { useEventColors } from '../useEventColors';
import { getRecordTimeRange } from './getRecordTimeRange';

interface Props {
  event: CalendarEventModel;
  /** See `getFocusTime`. */
  focusedSince?: number;
  onPress?: (event: CalendarEventModel) => void;
}

const BAR_WIDTH = 6;

const useStyles = makeStyles(({ colors: { calendar } }) => ({
  item: {
    flex: 1,
    justifyContent: 'center',
    gap: 4,
    paddingLeft: BAR_WIDTH + 8,
    paddingRight: 16,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: calendar.eventList.borderColor,
    backgroundColor: calendar.eventList.background,
  },
  bar: { position: 'absolute', top: 0, bottom: 0, left: 0, width: BAR_WIDTH },
  line: { flexDirection: 'row', alignItems: 'center' },
  text: { color: calendar.eventList.color },
  period: { color: calendar.eventList.periodColor },
}));

/** An event in the list of a day or a week; fills the height of its row. */
export const CalendarEventItem = observer(function CalendarEventItem({
  event,
  focusedSince,
  onPress,
}: Props) {
  const styles = useStyles();
  const { ground } = useEventColors(event);
  return (
    <Touchable testID="calendar-event-item" onPress={onPress && (() => onPress(event))} style={styles.item}>
      <View style={[styles.bar, { backgroundColor: ground }]} />
      {focusedSince ? <HighLightBox curve="soft" focusedSince={focusedSince} /> : null}
      <EventTitle event={event} Font={SmallFont} style={styles.text} />
      <View style={styles.line}>
        <DueDateMark event={event} />
        <SmallFont numberOfLines={1} style={styles.period}>
          {getRecordTimeRange(event)}
        </SmallFont>
      </View>
    </Touchable>
  );
});
