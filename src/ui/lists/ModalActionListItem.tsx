import { StyleSheet } from 'react-native';
import { ActionListItem, type ActionListItemProps } from './ActionListItem';

type Props = ActionListItemProps & {
  /** Whether this row is selected. */
  isActive?: boolean;
  /** The minimum height of the row. */
  height?: number;
};

const styles = StyleSheet.create({ row: { paddingLeft: 16, borderLeftWidth: 2 } });

/** An action row in a list that marks the selected row with a coloured bar. */
export function ModalActionListItem({ isActive = false, height, style, ...props }: Props) {
  const borderLeftColor = (isActive && props.item.activeColor) || 'transparent';
  return (
    <ActionListItem
      {...props}
      style={[styles.row, { borderLeftColor }, height === undefined ? null : { minHeight: height }, style]}
    />
  );
}
