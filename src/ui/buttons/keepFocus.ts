import type { ComponentRef } from 'react';
import type { View, ViewProps } from 'react-native';

/**
 * For what stands beside a text field and acts on it: in a browser the field would lose the focus before the
 * press is over, and what shows only while editing would be gone by then.
 */
export const keepFocus = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
} as ViewProps;

/** Whether the focus goes on to something inside the view; only a browser tells where it goes. */
export function movesInto(view: ComponentRef<typeof View> | null, event: { nativeEvent: object }): boolean {
  const { relatedTarget } = event.nativeEvent as { relatedTarget?: Node | null };
  return relatedTarget != null && (view as unknown as Node | null)?.contains(relatedTarget) === true;
}
