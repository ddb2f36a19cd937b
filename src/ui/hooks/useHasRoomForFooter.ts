import { useContext } from 'react';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { useHeightAboveKeyboard } from './useHeightAboveKeyboard';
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
  const height = useHeightAboveKeyboard();
  return !page || keyboardHeight === 0 || height >= LEAST_HEIGHT;
}
