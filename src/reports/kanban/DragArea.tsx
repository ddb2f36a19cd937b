import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import { DRAG_DELAY, type DragAreaProps } from './DragArea.types';

const styles = StyleSheet.create({ area: { flex: 1, minHeight: 0 } });

export function DragArea({ isEnabled, onStart, onMove, onDrop, onCancel, children }: DragAreaProps) {
  const pan = usePanGesture({
    enabled: isEnabled,
    activateAfterLongPress: DRAG_DELAY,
    maxPointers: 1,
    disableReanimated: true,
    onActivate: ({ x, y }) => void onStart({ x, y }),
    onUpdate: ({ x, y }) => onMove({ x, y }),
    onDeactivate: ({ canceled }) => (canceled ? onCancel() : onDrop()),
  });
  return (
    <GestureDetector gesture={pan}>
      <View collapsable={false} style={styles.area}>
        {children}
      </View>
    </GestureDetector>
  );
}
