/*
 * Draws a round button filled with one colour. A press hands the same colour string back to the
 * caller, which holds the selection.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import { pressedState } from '../buttons/pressedState';

type Props = {
  color: string;
  isActive?: boolean;
  handlePress: (color: string) => void;
};

const styles = StyleSheet.create({
  circle: { flex: 1, aspectRatio: 1, padding: 4, borderRadius: 999 },
  pressed: { opacity: 0.6 },
  ring: { flex: 1, borderWidth: 4, borderRadius: 999 },
});

/** One colour of a grid, as wide as its grid cell. */
export function ColorCircle({ color, isActive = false, handlePress }: Props) {
  // The ring is drawn in both states, in the circle's own colour while inactive, so becoming
  // active changes a colour and does not shift the layout.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={color}
      {...pressedState(isActive)}
      testID={`color-${color}`}
      onPress={() => handlePress(color)}
      style={({ pressed }) => [styles.circle, { backgroundColor: color }, pressed && styles.pressed]}
    >
      <View style={[styles.ring, { borderColor: isActive ? Colors.custom1 : color }]} />
    </Pressable>
  );
}
