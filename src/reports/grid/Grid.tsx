/*
 * Draws an ungrouped report as a list of rows of equal height. Sizes come from the grid context,
 * records from the props, and `RowList` combines them through the key, height and render
 * callbacks. The quick scroll container shares the list's ref, to steer it, and an animated value
 * that scrolling raises.
 */
import { memo, type RefObject, useCallback, useState } from 'react';
import { Animated } from 'react-native';
import { gridRowSpaceBetween } from '@/fields/layoutSizes';
import type { RecordModel } from '@/model/records/RecordModel';
import { useNativeDriver } from '@/ui/theme/nativeDriver';
import { useGrid } from './GridContext';
import { GridRow } from './GridRow';
import { GridTitles } from './GridTitles';
import { QuickScrollContainer } from './QuickScrollContainer';
import { RowList, type RowListHandle } from './RowList';

export interface GridProps {
  listRef: RefObject<RowListHandle | null>;
  /** The records to show, already sorted, filtered and searched. */
  recordsData: readonly RecordModel[];
}

/**
 * These live outside the component so that they keep their identity: a render of `Grid` hands
 * `RowList` the same titles and callbacks as before.
 */
const titles = <GridTitles />;
const getKey = (record: RecordModel) => record.id;
const renderRow = (record: RecordModel, position: number) => <GridRow record={record} position={position} />;

/** The records of a report that is not grouped. */
export const Grid = memo(function Grid({ listRef, recordsData }: GridProps) {
  const { rowHeight, width } = useGrid();
  const [quickScrollAnim] = useState(() => new Animated.Value(0));
  // The height of a list entry includes the gap below the row, which `rowHeight` leaves out. The
  // callback changes only with `rowHeight`, so a new identity tells the list that its heights are
  // different.
  const getHeight = useCallback(() => rowHeight + gridRowSpaceBetween, [rowHeight]);
  // Scrolling only raises the value to 1; nothing in this component lowers it again.
  const showThumb = () =>
    Animated.timing(quickScrollAnim, { toValue: 1, duration: 40, useNativeDriver }).start();
  return (
    <QuickScrollContainer dataLength={recordsData.length} listRef={listRef} quickScrollAnim={quickScrollAnim}>
      <RowList
        ref={listRef}
        rows={recordsData}
        width={width}
        titles={titles}
        getKey={getKey}
        getHeight={getHeight}
        renderRow={renderRow}
        onScroll={showThumb}
      />
    </QuickScrollContainer>
  );
});
