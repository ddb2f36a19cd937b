import { useContext } from 'react';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { useKeyboardHeight } from './useKeyboardHeight';

/** The height that the keyboard covers of the page around: 0 if that page ends above the keyboard, as native sheets do. */
export function useCoveredHeight(): number {
  const page = useContext(AboveKeyboard);
  const keyboardHeight = useKeyboardHeight();
  return page ? 0 : keyboardHeight;
}
