/*
 * Lays out any content beside a mark that shows whether the row is selected, and makes the whole
 * row pressable. The selection belongs to the parent: a press only calls `onPress`, and the mark
 * changes when `isSelected` does.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { RoundBox } from '@/ui/lists/RoundBox';
import { SquareBox } from '@/ui/lists/SquareBox';
import { makeStyles } from '@/ui/theme/makeStyles';

type Props = {
  /** What a screen reader reads. */
  label: string;
  isSelected: boolean;
  /** A single choice has round marks, a multiple choice has check boxes. */
  isSingleSelect: boolean;
  /**
   * Goes to the mark only, the content brings its own colours.
   */
  color?: string;
  testID?: string;
  /**
   * Applied last, so it wins over the row's own styles, including the dimming while pressed.
   */
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  children: ReactNode;
};

const useStyles = makeStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: 16 },
  pressed: { opacity: 0.6 },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center' },
}));

/** A selectable row of a chooser. */
export function ChooserRow({
  label,
  isSelected,
  isSingleSelect,
  color,
  testID = 'select-item-button',
  style,
  onPress,
  children,
}: Props) {
  const styles = useStyles();
  // The same flag picks the mark and the accessibility role, so what is seen and what is read out
  // agree. The capital letter is needed for JSX to treat the variable as a component.
  const Mark = isSingleSelect ? RoundBox : SquareBox;
  return (
    <Pressable
      testID={testID}
      accessibilityRole={isSingleSelect ? 'radio' : 'checkbox'}
      accessibilityLabel={label}
      aria-checked={isSelected}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, style]}
    >
      <View style={styles.content}>{children}</View>
      <Mark testID="checkbox-view" selected={isSelected} color={color} />
    </Pressable>
  );
}
