/*
 * Draws one choice as a pressable pill, and takes from the shape of the selection whether the row
 * acts as a checkbox or as a radio button. It holds no selection itself: a press passes the whole
 * choice to the caller.
 */
import { Pressable } from 'react-native';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { singleSelectNoChoice } from '@/model/fields/newChoice';
import { SquareBox } from '../lists/SquareBox';
import { makeStyles } from '../theme/makeStyles';
import { ChoicePill } from './ChoicePill';

type Props = {
  choice: ChoiceModel;
  /** An array when several choices can be selected. */
  selectedChoices?: string | readonly string[];
  onPress: (choice: ChoiceModel) => void;
  primaryColor?: string;
};

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: 16 },
  pressed: { opacity: 0.6 },
}));

/** A selectable row for a choice of a select field. */
export function DefaultValueItem({ choice, selectedChoices, onPress, primaryColor }: Props) {
  const styles = useStyles();
  // An empty array still makes a checkbox, while undefined makes a radio button, so a caller with
  // multiple selection has to pass [] when nothing is selected.
  const isMultiple = Array.isArray(selectedChoices);
  // Compares values, not labels: for ['a', 'b'], the choice with the value 'b' is selected.
  const isSelected = isMultiple ? selectedChoices.includes(choice.value) : selectedChoices === choice.value;
  return (
    <Pressable
      accessibilityRole={isMultiple ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      onPress={() => onPress(choice)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <ChoicePill label={choice.label} color={choice.value_color || singleSelectNoChoice.value_color} />
      {isMultiple ? <SquareBox selected={isSelected} color={primaryColor} /> : null}
    </Pressable>
  );
}
