/*
 * Renders a whole row as one checkbox or radio button, with the label as a chip at the left and a
 * mark at the right. The row takes the press and passes on the opposite of `isChecked`; the caller
 * owns the state.
 */
import { Pressable, View } from 'react-native';
import { Tag } from '../choices/Tag';
import { makeStyles } from '../theme/makeStyles';
import { RoundBox } from './RoundBox';
import { SquareBox } from './SquareBox';

type Props = {
  tag: { label: string };
  isChecked: boolean;
  /** Receives the new state. */
  handleCheckPress: (isChecked: boolean) => void;
  primaryColor?: string;
  isSingleSelect?: boolean;
};

const useStyles = makeStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingRight: 5,
    marginBottom: 20,
  },
  pressed: { opacity: 0.6 },
  chip: { flex: 1, flexDirection: 'row', marginRight: 10 },
}));

/** A selectable chip with a check mark. */
export function CheckListItem({
  tag: { label },
  isChecked,
  handleCheckPress,
  primaryColor,
  isSingleSelect = false,
}: Props) {
  const styles = useStyles();
  // The mark gets neither `onPress` nor `disabled`. `RoundBox` therefore stays a plain view, by
  // the default of `SelectionMark`, and does not compete with the row for presses.
  const Mark = isSingleSelect ? RoundBox : SquareBox;
  return (
    <Pressable
      accessibilityRole={isSingleSelect ? 'radio' : 'checkbox'}
      accessibilityLabel={label}
      aria-checked={isChecked}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={() => handleCheckPress(!isChecked)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.chip}>
        <Tag label={label} size="m" />
      </View>
      <View testID={`check-circle-${label}`}>
        <Mark testID="checkbox-view" selected={isChecked} color={primaryColor} />
      </View>
    </Pressable>
  );
}
