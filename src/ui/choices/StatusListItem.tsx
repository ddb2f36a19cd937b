/*
 * Draws one status as a pressable row, with its pill and a round mark, and hands the whole item
 * back on a press. It keeps no selection of its own: the parent has to pass a new `isSelected`
 * after `onSelect`, or the mark stays as it was.
 */
import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { RoundBox } from '../lists/RoundBox';
import { makeStyles } from '../theme/makeStyles';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { ChoicePill } from './ChoicePill';

type Props = { item: ChoiceModel; onSelect: (item: ChoiceModel) => void; isSelected: boolean };

/**
 * A minimum instead of a fixed height keeps the row at 48 or more and still lets taller content
 * stretch it.
 */
const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: 16 },
  pressed: { opacity: 0.6 },
}));

/** A selectable row for a status. */
export const StatusListItem = observer(function StatusListItem({ item, onSelect, isSelected }: Props) {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  return (
    <Pressable
      testID="status-button-item"
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={() => onSelect(item)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <ChoicePill testID="status-text" label={item.label} color={item.value_color} />
      <RoundBox selected={isSelected} color={adaptiveSolutionColor} />
    </Pressable>
  );
});
