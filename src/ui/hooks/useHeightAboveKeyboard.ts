import { Platform, useWindowDimensions } from 'react-native';
import { useKeyboardHeight } from './useKeyboardHeight';

/** The height of the window that the on-screen keyboard leaves free. */
export function useHeightAboveKeyboard(): number {
  const keyboardHeight = useKeyboardHeight();
  const { height } = useWindowDimensions();
  // In a browser, the window's height is without the keyboard.
  return Platform.select({ web: height, default: height - keyboardHeight });
}
