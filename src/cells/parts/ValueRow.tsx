import { Children, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GrowingList } from '@/ui/lists/GrowingList';

type Props = {
  children: ReactNode;
  /** The space between two values. */
  gap?: number;
  style?: StyleProp<ViewStyle>;
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', overflow: 'hidden' },
  value: { flexShrink: 0, maxWidth: '100%' },
});

/** Several values in one line: the first ones stay readable, and the overflow is cut off. */
export function ValueRow({ children, gap = 4, style }: Props) {
  return (
    <View style={[styles.row, { gap }, style]}>
      <GrowingList>
        {Children.toArray(children).map((child, index) => (
          <View key={index} style={styles.value}>
            {child}
          </View>
        ))}
      </GrowingList>
    </View>
  );
}
