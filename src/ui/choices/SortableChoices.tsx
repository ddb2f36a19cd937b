import { type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { getKeyMove, type MoveKeyEvent } from '../lists/getKeyMove';
import { makeStyles } from '../theme/makeStyles';

type Props = {
  choices: readonly ChoiceModel[];
  /** Called with the list in its new order. */
  onReorder: (choices: ChoiceModel[]) => void;
  renderChoice: (choice: ChoiceModel) => ReactElement;
  header?: ReactNode;
  footer?: ReactNode;
  testID?: string;
};

const useStyles = makeStyles(() => ({
  list: { flex: 1 },
  // Leaves room above the keyboard.
  content: { paddingTop: 32, paddingBottom: 100 },
}));

/** A scrolling list of choices: drag them by their handle, or press Alt with an arrow key. */
export function SortableChoices({ choices, onReorder, renderChoice, header, footer, testID }: Props) {
  const styles = useStyles();
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const reorder = (reordered: readonly ChoiceModel[]) =>
    onReorder(reordered.map((choice, value_order) => ({ ...choice, value_order })));

  const moveByKey = (choice: ChoiceModel, event: MoveKeyEvent) => {
    const step = getKeyMove(event);
    if (!step) return;
    const from = choices.indexOf(choice);
    const to = from + step;
    if (to >= 0 && to < choices.length) reorder(choices.toSpliced(from, 1).toSpliced(to, 0, choice));
  };
  return (
    <Animated.ScrollView
      ref={scroller}
      testID={testID}
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.content}
    >
      {header}
      <Sortable.Grid
        columns={1}
        data={choices as ChoiceModel[]}
        keyExtractor={({ value }) => value}
        customHandle
        scrollableRef={scroller}
        overDrag="vertical"
        activeItemScale={1.01}
        onDragEnd={({ data, fromIndex, toIndex }) => {
          if (fromIndex !== toIndex) reorder(data);
        }}
        renderItem={({ item }) => (
          <View onKeyDown={(event: MoveKeyEvent) => moveByKey(item, event)}>{renderChoice(item)}</View>
        )}
      />
      {footer}
    </Animated.ScrollView>
  );
}
