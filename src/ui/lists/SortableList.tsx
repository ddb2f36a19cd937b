import type { ComponentRef, ReactElement, ReactNode } from 'react';
import { type ScrollView, View } from 'react-native';
import { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { makeStyles } from '../theme/makeStyles';
import { getKeyMove, type MoveKeyEvent } from './getKeyMove';

type Props<Item> = {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  /** Called with the list in its new order. */
  onReorder: (items: Item[]) => void;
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

/** A scrolling list whose items can be dragged, or moved by Alt with an arrow key. */
export function SortableList<Item>({
  items,
  keyOf,
  onReorder,
  renderItem,
  hasHandles = false,
  header,
  footer,
  testID,
}: Props<Item>) {
  const styles = useStyles();
  const scroller = useAnimatedRef<ComponentRef<typeof ScrollView>>();

  const moveByKey = (item: Item, event: MoveKeyEvent) => {
    const step = getKeyMove(event);
    if (!step) return;
    const from = items.indexOf(item);
    const to = from + step;
    if (to >= 0 && to < items.length) onReorder(items.toSpliced(from, 1).toSpliced(to, 0, item));
  };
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
      <Sortable.Grid
        columns={1}
        data={items as Item[]}
        keyExtractor={keyOf}
        customHandle={hasHandles}
        scrollableRef={scroller}
        overDrag="vertical"
        activeItemScale={1.01}
        onDragEnd={({ data, fromIndex, toIndex }) => {
          if (fromIndex !== toIndex) onReorder(data);
        }}
        renderItem={({ item }) => (
          <View onKeyDown={(event: MoveKeyEvent) => moveByKey(item, event)}>{renderItem(item)}</View>
        )}
      />
      {footer}
    </KeyboardScrollView>
  );
}
