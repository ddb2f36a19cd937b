import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface Props {
  onPress?: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * The screen around a sheet or popover; a press closes it. Only the click may do that: if the sheet were gone when the
 * finger leaves the screen, the browser would click on what lies below.
 */
export function Backdrop({ onPress, testID, style }: Props) {
  return (
    <Pressable
      testID={testID}
      // Neither a tab stop nor anything for screen readers: sheets have a button for it.
      accessible={false}
      focusable={false}
      onPress={onPress}
      style={[StyleSheet.absoluteFill, style]}
    />
  );
}
