import { memo, type ReactNode, type Ref, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { GridScroller } from './GridScroller';
import type { GridScrollerHandle } from './GridScroller.types';
import { getRowTops, getRowWindow, type ScrollPosition } from './rowWindow';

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
const USUAL_HEIGHT = 600;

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
  const [position, setPosition] = useState<ScrollPosition>({ offset: 0, height: USUAL_HEIGHT });
  const offset = useRef(0);
  const { first, last } = getRowWindow(tops, position);

  useImperativeHandle(ref, () => ({
    scrollToRow: (row, isAnimated) => scroller.current?.scrollTo(tops[row] ?? 0, isAnimated),
  }));

  const scroll = (newOffset: number) => {
    if (newOffset === offset.current) return;
    const next = { ...position, offset: newOffset };
    offset.current = newOffset;
    onScroll?.();
    const window = getRowWindow(tops, next);
    if (window.first !== first || window.last !== last) setPosition(next);
  };

  return (
    <GridScroller
      ref={scroller}
      width={width}
      contentHeight={tops.at(-1)!}
      titles={titles}
      onScroll={scroll}
      onHeight={(height) => setPosition((former) => ({ ...former, height }))}
    >
      {rows.slice(first, last).map((row, index) => (
        <PlacedRow
          key={getKey(row)}
          row={row}
          top={tops[first + index]!}
          height={tops[first + index + 1]! - tops[first + index]!}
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
