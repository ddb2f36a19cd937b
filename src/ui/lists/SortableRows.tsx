import { type Key, useMemo, useState } from 'react';
import { View } from 'react-native';
import Sortable, { type SortableGridProps } from 'react-native-sortables';
import { useGrowthByScrolling } from './GrowingList';
import { ROWS_STEP } from './GrowingRows';
import { withAllRows } from './withAllRows';

type Props<Item> = Pick<
  SortableGridProps<Item>,
  | 'activeItemScale'
  | 'customHandle'
  | 'keyExtractor'
  | 'onDragEnd'
  | 'onDragStart'
  | 'renderItem'
  | 'scrollableRef'
  | 'sortEnabled'
> & {
  data: readonly Item[];
  /** The rows keep the order into which they were dragged; when this changes, they take that of `data` again. */
  orderKey?: Key;
};

/**
 * Rows to drag, within a scroll view. They are mounted as they come near the screen: each has gestures and animations of
 * its own, so that hundreds would freeze the page.
 */
export function SortableRows<Item>({ data, orderKey, onDragEnd, ...props }: Props<Item>) {
  const [height, setHeight] = useState(0);
  const { count, end } = useGrowthByScrolling(
    data.length,
    ROWS_STEP,
    (missing, mounted) => (height / mounted) * missing,
  );
  const mounted = useMemo(() => data.slice(0, count), [data, count]);
  return (
    <>
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        <Sortable.Grid
          key={orderKey}
          {...props}
          columns={1}
          data={mounted}
          overDrag="vertical"
          onDragEnd={(event) => onDragEnd?.({ ...event, data: withAllRows(event.data, data) })}
        />
      </View>
      {end}
    </>
  );
}
