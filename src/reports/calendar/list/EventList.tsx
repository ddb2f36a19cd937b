import { useCallback, useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { useComponentSize } from '@/ui/hooks/useComponentSize';
import { useFontScale } from '@/ui/hooks/useFontScale';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useLatest } from '@/utils/useLatest';
import { RowList, type RowListHandle } from '../../grid/RowList';
import { ListScroller } from '../../record-list/ListScroller';
import { type CalendarModeProps, getFocusTime } from '../CalendarModeProps';
import type { DayStart } from '../eventDays';
import { CalendarEventItem } from '../month/CalendarEventItem';
import { EmptyEventList } from '../month/EmptyEventList';
import { ListHeader } from './ListHeader';

/** A day is the header of the events that follow. */
export type EventListRow = DayStart | CalendarEventModel;

type Props = Partial<Pick<CalendarModeProps, 'focused' | 'onPressEvent'>> & {
  rows: readonly EventListRow[];
  /** The row at the top when another page is shown. */
  firstRow?: number;
  /** Changes with the page. */
  page: DayStart;
  activeColor: string;
  onAddEvent?: (day: DayStart) => void;
};

const ITEM_HEIGHT = 60;
const GAP = 8;
const HEADER_HEIGHT = 48;
/** Some systems ignore a scroll position that is set before the list has been laid out. */
const SETTLING = 100;

const useStyles = makeStyles(({ colors }) => ({
  list: { flex: 1, minHeight: 0, backgroundColor: colors.calendar.background },
  row: { flex: 1, paddingHorizontal: 16 },
  item: { paddingTop: GAP },
}));

const isHeader = (row: EventListRow): row is DayStart => typeof row === 'number';
const getKey = (row: EventListRow) => (isHeader(row) ? String(row) : `${row.recordId}-${row.slug}`);

/** A virtualised list of events, in one or several days. */
export function EventList({
  rows,
  firstRow = 0,
  page,
  focused,
  activeColor,
  onPressEvent,
  onAddEvent,
}: Props) {
  const styles = useStyles();
  const fontScale = useFontScale();
  const [{ width }, onLayout] = useComponentSize();
  const list = useRef<RowListHandle>(null);

  const scroll = useLatest(() => {
    const focusedRow = rows.findIndex((row) => !isHeader(row) && getFocusTime(row, focused));
    list.current?.scrollToRow(focusedRow === -1 ? firstRow : focusedRow);
  });
  useEffect(() => {
    const timer = setTimeout(() => scroll.current(), SETTLING);
    return () => clearTimeout(timer);
  }, [page, focused, scroll]);

  const getHeight = useCallback(
    (row: EventListRow) => (isHeader(row) ? HEADER_HEIGHT : ITEM_HEIGHT) * fontScale,
    [fontScale],
  );
  const renderRow = useCallback(
    (row: EventListRow) =>
      isHeader(row) ? (
        <View style={styles.row}>
          <ListHeader day={row} color={activeColor} onAddEvent={onAddEvent} />
        </View>
      ) : (
        <View style={[styles.row, styles.item]}>
          <CalendarEventItem event={row} focusedSince={getFocusTime(row, focused)} onPress={onPressEvent} />
        </View>
      ),
    [styles, activeColor, focused, onAddEvent, onPressEvent],
  );
  return (
    <View onLayout={onLayout} style={styles.list}>
      {rows.length === 0 ? <EmptyEventList /> : null}
      {rows.length > 0 && Number(width) > 0 ? (
        <RowList
          ref={list}
          rows={rows}
          width={Number(width)}
          Scroller={ListScroller}
          getKey={getKey}
          getHeight={getHeight}
          renderRow={renderRow}
        />
      ) : null}
    </View>
  );
}
