import { StyleSheet } from 'react-native';
import { ActionListItem, type ActionListItemProps } from './ActionListItem';

type Props = ActionListItemProps & {
  /** This row is the current choice. */
  isActive?: boolean;
  /** The least height of the row. */
  height?: number;
};

const styles = StyleSheet.create({ row: { paddingLeft: 16, borderLeftWidth: 2 } });

/** An action row in a list that marks the current choice with a coloured bar. */
export function ModalActionListItem({ isActive = false, height, style, ...props }: Props) {
  const borderLeftColor = (isActive && props.item.activeColor) || 'transparent';
  return (
    <ActionListItem
      {...props}
      style={[styles.row, { borderLeftColor }, height === undefined ? null : { minHeight: height }, style]}
    />
  );
}
