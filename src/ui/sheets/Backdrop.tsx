import { Platform, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface Props {
  onPress?: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** With -1, a browser would still give an opening sheet's focus to it, and the next "Enter" would close the sheet. */
const unfocusable = Platform.select<object>({ web: { tabIndex: null }, default: { focusable: false } });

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
      {...unfocusable}
      onPress={onPress}
      style={[StyleSheet.absoluteFill, style]}
    />
  );
}
