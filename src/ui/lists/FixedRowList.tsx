import { type ComponentRef, useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

type Props<Item> = Omit<
  FlatListProps<Item>,
  'getItemLayout' | 'initialScrollIndex' | 'onContentSizeChange'
> & {
  rowHeight: number;
  /** The row that the list opens at. */
  startRow?: number;
};

/**
 * A list whose rows have the same height. It opens at a row without `initialScrollIndex`, which leaves out all rows above
 * until the member scrolls: a short list cannot be scrolled.
 */
export function FixedRowList<Item>({ rowHeight, startRow = 0, ...props }: Props<Item>) {
  const list = useRef<ComponentRef<typeof FlatList<Item>>>(null);
  const isPlaced = useRef(false);
  return (
    <FlatList
      {...props}
      ref={list}
      getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
      onContentSizeChange={() => {
        if (isPlaced.current) return;
        isPlaced.current = true;
        if (startRow > 0) list.current?.scrollToOffset({ offset: rowHeight * startRow, animated: false });
      }}
    />
  );
}
