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
import { NARROW, TIME_WIDTH } from './gridSizes';

interface Props {
  event: CalendarEventModel;
  /** In percent of the day. */
  top: number;
  height: number;
  left: number;
  /** The width of the visible part, in pixels. */
  width: number;
  order: number;
  /** See `getFocusTime`. */
  focusedSince?: number;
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
  width,
  order,
  focusedSince,
  onPress,
}: Props) {
  const styles = useStyles();
  const { ground, text } = useEventColors(event);
  const isNarrow = width < NARROW;
  return (
    <Touchable
      testID="calendar-event"
      onPress={onPress && (() => onPress(event))}
      style={[
        styles.box,
        { top: `${top}%`, height: `${height}%`, left, zIndex: 1 + order, backgroundColor: ground },
      ]}
    >
      {focusedSince ? <HighLightBox curve="sharp" focusedSince={focusedSince} /> : null}
      {isNarrow ? null : <DueDateMark isOnColor event={event} />}
      {width < TIME_WIDTH ? null : (
        <ExtraSmallFont numberOfLines={1} style={[styles.time, { color: text }]}>
          {formatStartEnd(event)}
        </ExtraSmallFont>
      )}
      <EventTitle isNarrow={isNarrow} event={event} Font={ExtraSmallFont} style={{ color: text }} />
    </Touchable>
  );
});
