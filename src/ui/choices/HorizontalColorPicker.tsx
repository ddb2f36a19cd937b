/*
 * Draws a horizontally scrolling strip of colour boxes that form one radio group. The caller holds
 * the active colour and gets the pressed one back; the strip compares strings to decide which box
 * has the check mark.
 */
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { horizontalPickerColors } from '@/model/colors/horizontalPickerColors';
import { Touchable } from '../buttons/Touchable';
import { CheckMarkIcon } from '../icons/icons';
import { getTextColorOn } from '../theme/colors';

/**
 * A scroll view grows by default, so without flexGrow 0 the strip would take up the free height of
 * a column.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  box: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 8,
    borderRadius: 8,
  },
});

type BoxProps = { background: string; isActive?: boolean; handlePress: (color: string) => void };

export function ColorBox({ background, isActive = false, handlePress }: BoxProps) {
  // The colour of the check mark is derived from the box behind it, since one fixed colour would
  // not show on both pale and dark boxes.
  return (
    <Touchable
      testID={`color-box-${background}`}
      accessibilityRole="radio"
      accessibilityLabel={background}
      aria-checked={isActive}
      hitSlop={6}
      onPress={() => handlePress(background)}
      style={[styles.box, { backgroundColor: background }]}
    >
      {isActive ? <CheckMarkIcon width={11} height={9} fill={getTextColorOn(background)} /> : null}
    </Touchable>
  );
}

type Props = {
  /**
   * Each colour is also the key of its box, so the list must not contain duplicates.
   */
  colors?: readonly string[];
  /**
   * Has to match exactly: '#FFF' does not mark a box of '#fff'. With null, or a colour that is not
   * in the list, no box is marked.
   */
  activeColor?: string | null;
  handleColorPress: (color: string) => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** The colours of one setting, on a line that scrolls. */
export function HorizontalColorPicker({
  colors = horizontalPickerColors,
  activeColor,
  handleColorPress,
  testID = 'horizontal-color-picker',
  style,
}: Props) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      role="radiogroup"
      testID={testID}
      style={[styles.strip, style]}
    >
      {colors.map((color) => (
        <ColorBox
          key={color}
          background={color}
          isActive={color === activeColor}
          handlePress={handleColorPress}
        />
      ))}
    </ScrollView>
  );
}
