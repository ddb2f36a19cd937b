import { observer } from 'mobx-react-lite';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { DueDateMark } from '../DueDateMark';
import { EventTitle } from '../EventTitle';
import { HighLightBox } from '../HighLightBox';
import { useEventColors } from '../useEventColors';
import { formatStartEnd } from './formatStartEnd';

interface Props {
  event: CalendarEventModel;
  /** In percent of the day. */
  top: number;
  height: number;
  left: number;
  order: number;
  isNarrow: boolean;
  isFocused: boolean;
  onPress?: (event: CalendarEventModel) => void;
}

const useStyles = makeStyles(({ colors: { calendar } }) => ({
  box: {
    position: 'absolute',
    right: 0,
    flexDirection: 'row',
    alignItems: 'flex-start',
    marginHorizontal: 2,
    paddingVertical: 2,
    paddingHorizontal: 4,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: calendar.onSurface,
  },
  time: { flexShrink: 0, marginRight: 6, fontWeight: '700' },
}));

/** An event in the time grid. */
export const CalendarEvent = observer(function CalendarEvent({
  event,
  top,
  height,
  left,
  order,
  isNarrow,
  isFocused,
  onPress,
}: Props) {
  const styles = useStyles();
  const { ground, text } = useEventColors(event);
  return (
    <Touchable
      testID="calendar-event"
      onPress={onPress && (() => onPress(event))}
      style={[
        styles.box,
        { top: `${top}%`, height: `${height}%`, left, zIndex: 1 + order, backgroundColor: ground },
      ]}
    >
      {isFocused ? <HighLightBox curve="sharp" /> : null}
      {isNarrow ? null : (
        <>
          <DueDateMark event={event} />
          <ExtraSmallFont numberOfLines={1} style={[styles.time, { color: text }]}>
            {formatStartEnd(event)}
          </ExtraSmallFont>
        </>
      )}
      <EventTitle event={event} Font={ExtraSmallFont} style={{ color: text }} />
    </Touchable>
  );
});
