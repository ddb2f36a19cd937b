import type { ComponentRef } from 'react';
import type { View, ViewProps } from 'react-native';

/**
 * For buttons beside a text field that act on it: in a browser, pressing them would blur the field first, and
 * whatever is visible only while editing would unmount before the press ends.
 */
export const keepFocus = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
} as ViewProps;

/** Whether the focus moves to an element inside the view. Only browsers report where it moves. */
export function movesInto(view: ComponentRef<typeof View> | null, event: { nativeEvent: object }): boolean {
  const { relatedTarget } = event.nativeEvent as { relatedTarget?: Node | null };
  return relatedTarget != null && (view as unknown as Node | null)?.contains(relatedTarget) === true;
}
