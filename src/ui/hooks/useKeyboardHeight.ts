import { useEffect, useState } from 'react';
import { keyboard } from '@/platform/keyboard';

/** The height of the on-screen keyboard, 0 while it is hidden. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => keyboard.onHeight(setHeight), []);
  return height;
}
