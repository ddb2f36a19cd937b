import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FieldCellProps } from '../FieldCellProps';

type Props = Pick<FieldCellProps, 'EmptyViewComponent' | 'GroupViewComponent'> & {
  isEmpty: boolean;
  children?: ReactNode;
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  value: { flexShrink: 1 },
});

/** The shared frame of all cells: the value or the empty view, followed by the group view. */
export function CellFrame({ isEmpty, EmptyViewComponent, GroupViewComponent, children }: Props) {
  const content = isEmpty ? EmptyViewComponent : children;
  if (!GroupViewComponent) return content ?? null;
  return (
    <View style={styles.row}>
      <View style={styles.value}>{content}</View>
      {GroupViewComponent}
    </View>
  );
}
