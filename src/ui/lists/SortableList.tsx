import { type ComponentRef, type ReactElement, type ReactNode, useCallback, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useAnimatedRef } from 'react-native-reanimated';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { isEqual } from '@/utils/lists';
import { useLatest } from '@/utils/useLatest';
import { makeStyles } from '../theme/makeStyles';
import { MovableItem } from './MovableItem';
import { SortableRows } from './SortableRows';

type Props<Item> = {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  /** Called with the list in its new order. */
  onReorder: (items: Item[]) => void;
  /** While it stays the same function (`useCallback`), only the items that change are rendered again. */
  renderItem: (item: Item) => ReactElement;
  /** The items have a handle; without it, a long press anywhere on an item drags it. */
  hasHandles?: boolean;
  header?: ReactNode;
  footer?: ReactNode;
  testID?: string;
};

const useStyles = makeStyles(() => ({
  list: { flex: 1 },
  // Leaves room above the keyboard.
  content: { flexGrow: 1, paddingTop: 32, paddingBottom: 100 },
}));

/** Forms copy their values at each change. An item that is equal to the last one stays the same object. */
function useUnchanged<Item>(items: readonly Item[], keyOf: (item: Item) => string): Item[] {
  const [known] = useState(() => new Map<string, Item>());
  return items.map((item) => {
    const before = known.get(keyOf(item));
    if (before !== undefined && isEqual(before, item)) return before;
    known.set(keyOf(item), item);
    return item;
  });
}

/** A scrolling list whose items can be put in another order. */
export function SortableList<Item>({
  items: current,
  keyOf,
  onReorder,
  renderItem,
  hasHandles = false,
  header,
  footer,
  testID,
}: Props<Item>) {
  const styles = useStyles();
  const items = useUnchanged(current, keyOf);
  const scroller = useAnimatedRef<ComponentRef<typeof ScrollView>>();

  const move = useLatest((item: Item, step: -1 | 1) => {
    const from = items.indexOf(item);
    const to = from + step;
    if (to >= 0 && to < items.length) onReorder(items.toSpliced(from, 1).toSpliced(to, 0, item));
  });
  const renderRow = useCallback(
    ({ item }: { item: Item }) => (
      <MovableItem onMove={(step) => move.current(item, step)}>{renderItem(item)}</MovableItem>
    ),
    [renderItem, move],
  );
  return (
    <KeyboardScrollView
      ref={scroller}
      testID={testID}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.content}
    >
      {header}
      <SortableRows
        data={items}
        keyExtractor={keyOf}
        customHandle={hasHandles}
        scrollableRef={scroller}
        activeItemScale={1.01}
        onDragEnd={({ data, fromIndex, toIndex }) => {
          if (fromIndex !== toIndex) onReorder(data);
        }}
        renderItem={renderRow}
      />
      {footer}
    </KeyboardScrollView>
  );
}
