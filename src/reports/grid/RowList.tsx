import {
  type ComponentType,
  memo,
  type ReactNode,
  type Ref,
  startTransition,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import { View } from 'react-native';
import { useLatest } from '@/utils/useLatest';
import { GridScroller } from './GridScroller';
import type { GridScrollerHandle, GridScrollerProps } from './GridScroller.types';
import { renderNow } from './renderNow';
import { getRowTops, getRowWindow, moveRowWindow, RESTING, type Sight } from './rowWindow';

export interface RowListHandle {
  scrollToRow(position: number, isAnimated?: boolean): void;
}

interface Props<Row> {
  rows: readonly Row[];
  width: number;
  /** The column headers of a grid. */
  titles?: ReactNode;
  /** What scrolls the rows: by default, the grid's scroller for both directions. */
  Scroller?: ComponentType<GridScrollerProps>;
  /** Keep these three functions stable, or all rows re-render. */
  getKey(row: Row): string;
  getHeight(row: Row): number;
  renderRow(row: Row, position: number): ReactNode;
  onScroll?(): void;
  ref?: Ref<RowListHandle>;
}

/** Used until the list is measured. */
const atStart: Sight = { offset: 0, height: 600 };
/** The idle time in milliseconds after which scrolling has ended. */
const PAUSE = 80;

/**
 * A virtualised list of rows with known heights: renders the visible rows and some around them, without
 * measuring. (FlashList renders ahead depending on the scroll speed: hundreds of rows when the scroll bar is
 * dragged.)
 */
export function RowList<Row>({
  rows,
  width,
  titles,
  Scroller = GridScroller,
  getKey,
  getHeight,
  renderRow,
  onScroll,
  ref,
}: Props<Row>) {
  const scroller = useRef<GridScrollerHandle>(null);
  const tops = useMemo(() => getRowTops(rows, getHeight), [rows, getHeight]);
  const sight = useRef<Sight>(atStart);
  const [drawn, setDrawn] = useState(() => getRowWindow(tops, atStart, 0));
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(ref, () => ({
    scrollToRow(row, isAnimated = false) {
      const top = tops[row] ?? 0;
      const { offset, height } = sight.current;
      // Over a long distance, rows could not render as fast as they scroll past.
      const isNear = Math.abs(top - offset) < 3 * height;
      scroller.current?.scrollTo(top, isAnimated && isNear);
    },
  }));

  const drawAround = useLatest(() => {
    const next = getRowWindow(tops, sight.current, RESTING);
    // Compared in the updater: a pending transition may be about to replace the window that is drawn now.
    const keepSame = (now: typeof next) => (now.first === next.first && now.last === next.last ? now : next);
    startTransition(() => setDrawn(keepSame));
  });
  const look = (ahead?: number) => {
    const next = moveRowWindow(drawn, tops, sight.current, ahead);
    if (next !== drawn) renderNow(() => setDrawn(next));
    clearTimeout(rest.current);
    rest.current = setTimeout(() => drawAround.current(), PAUSE);
  };
  // Added or removed rows may have moved others into view.
  useEffect(() => drawAround.current(), [tops, drawAround]);
  useEffect(() => () => clearTimeout(rest.current), []);

  return (
    <Scroller
      ref={scroller}
      width={width}
      contentHeight={tops.at(-1)!}
      rowCount={rows.length}
      titles={titles}
      onScroll={(offset) => {
        if (offset !== sight.current.offset) onScroll?.();
        sight.current = { ...sight.current, offset };
        look();
      }}
      onHeight={(height) => {
        sight.current = { ...sight.current, height };
        // The first rows appear sooner without those beyond them.
        look(0);
      }}
    >
      {rows.slice(drawn.first, drawn.last).map((row, index) => (
        <PlacedRow
          key={getKey(row)}
          row={row}
          position={drawn.first + index}
          top={tops[drawn.first + index]!}
          height={tops[drawn.first + index + 1]! - tops[drawn.first + index]!}
          width={width}
          renderRow={renderRow as PlacedRowProps['renderRow']}
        />
      ))}
    </Scroller>
  );
}

interface PlacedRowProps {
  row: unknown;
  position: number;
  top: number;
  height: number;
  width: number;
  renderRow(row: unknown, position: number): ReactNode;
}

const PlacedRow = memo(function PlacedRow({ row, position, top, height, width, renderRow }: PlacedRowProps) {
  return <View style={{ position: 'absolute', top, height, width }}>{renderRow(row, position)}</View>;
});
