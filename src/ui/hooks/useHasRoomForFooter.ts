import { useContext } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { useKeyboardHeight } from './useKeyboardHeight';

/** For a header, a footer and two fields. */
const LEAST_HEIGHT = 260;

/**
 * Whether a footer can stand on the keyboard. On a phone on its side it would cover the field that one types in: there,
 * it waits until the keyboard is closed.
 */
export function useHasRoomForFooter(): boolean {
  const page = useContext(AboveKeyboard);
  const keyboardHeight = useKeyboardHeight();
  const { height } = useWindowDimensions();
  // In a browser, the window's height is without the keyboard.
  const room = Platform.select({ web: height, default: height - keyboardHeight });
  return !page || keyboardHeight === 0 || room >= LEAST_HEIGHT;
}
