import {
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
import type { GridScrollerHandle } from './GridScroller.types';
import { renderNow } from './renderNow';
import { getRowTops, getRowWindow, moveRowWindow, RESTING, type Sight } from './rowWindow';

export interface RowListHandle {
  scrollToRow(position: number, isAnimated?: boolean): void;
}

interface Props<Row> {
  rows: readonly Row[];
  width: number;
  titles: ReactNode;
  /** The three functions must stay the same, or all rows are drawn again. */
  getKey(row: Row): string;
  getHeight(row: Row): number;
  renderRow(row: Row): ReactNode;
  onScroll?(): void;
  ref?: Ref<RowListHandle>;
}

/** Before the list has been measured. */
const atStart: Sight = { offset: 0, height: 600 };
/** After this time without movement the list counts as resting. */
const PAUSE = 80;

/**
 * A list of rows whose heights are known: it draws those in sight and some around them, and measures none.
 * (FlashList draws ahead by the speed of scrolling: hundreds of rows when somebody drags the scroll bar.)
 */
export function RowList<Row>({
  rows,
  width,
  titles,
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
      // On a long way rows could not be drawn as fast as they pass.
      const isNear = Math.abs(top - offset) < 3 * height;
      scroller.current?.scrollTo(top, isAnimated && isNear);
    },
  }));

  const drawAround = useLatest(() => {
    const next = getRowWindow(tops, sight.current, RESTING);
    const isSame = next.first === drawn.first && next.last === drawn.last;
    if (!isSame) startTransition(() => setDrawn(next));
  });
  const look = () => {
    const next = moveRowWindow(drawn, tops, sight.current);
    if (next !== drawn) renderNow(() => setDrawn(next));
    clearTimeout(rest.current);
    rest.current = setTimeout(() => drawAround.current(), PAUSE);
  };
  // Rows that came or went may have moved others into sight.
  useEffect(() => drawAround.current(), [tops, drawAround]);
  useEffect(() => () => clearTimeout(rest.current), []);

  return (
    <GridScroller
      ref={scroller}
      width={width}
      contentHeight={tops.at(-1)!}
      titles={titles}
      onScroll={(offset) => {
        if (offset !== sight.current.offset) onScroll?.();
        sight.current = { ...sight.current, offset };
        look();
      }}
      onHeight={(height) => {
        sight.current = { ...sight.current, height };
        look();
      }}
    >
      {rows.slice(drawn.first, drawn.last).map((row, index) => (
        <PlacedRow
          key={getKey(row)}
          row={row}
          top={tops[drawn.first + index]!}
          height={tops[drawn.first + index + 1]! - tops[drawn.first + index]!}
          width={width}
          renderRow={renderRow as (row: unknown) => ReactNode}
        />
      ))}
    </GridScroller>
  );
}

interface PlacedRowProps {
  row: unknown;
  top: number;
  height: number;
  width: number;
  renderRow(row: unknown): ReactNode;
}

const PlacedRow = memo(function PlacedRow({ row, top, height, width, renderRow }: PlacedRowProps) {
  return <View style={{ position: 'absolute', top, height, width }}>{renderRow(row)}</View>;
});
