import { type ReactNode, useEffect, useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';

type Props = {
  /** A swipe to the right asks for the previous file. */
  onScrollLeft: () => void;
  /** A swipe to the left asks for the next one. */
  onScrollRight: () => void;
  children: ReactNode;
};

const SMALLEST_WAY = 40;

/** Created once per view, because a gesture in progress must survive re-renders. */
function createSideSwipe() {
  let actions: Omit<Props, 'children'> | undefined;
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy, numberActiveTouches }) =>
      numberActiveTouches === 1 && Math.abs(dx) > 10 && Math.abs(dx) > Math.abs(dy) * 2,
    onPanResponderRelease: (_event, { dx }) => {
      if (dx > SMALLEST_WAY) actions?.onScrollLeft();
      if (dx < -SMALLEST_WAY) actions?.onScrollRight();
    },
  });
  return {
    panHandlers,
    setActions(newActions: Omit<Props, 'children'>) {
      actions = newActions;
    },
  };
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

/** Switches files when its content is swiped. */
export function SwipeListener({ onScrollLeft, onScrollRight, children }: Props) {
  const [swipe] = useState(createSideSwipe);
  useEffect(() => swipe.setActions({ onScrollLeft, onScrollRight }), [swipe, onScrollLeft, onScrollRight]);
  return (
    <View style={styles.fill} {...swipe.panHandlers}>
      {children}
    </View>
  );
}
