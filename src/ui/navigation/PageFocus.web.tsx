import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { PageFocusProps } from './PageFocus';

const styles = StyleSheet.create({ page: { flex: 1, outlineStyle: 'none' } as unknown as ViewStyle });

/** The navigation hides the pages below the open one from screen readers. */
function isFocusLost() {
  const { activeElement, body } = document;
  return !activeElement || activeElement === body || activeElement.closest('[aria-hidden=true]') !== null;
}

/** Moves the focus into a page that opens in place of another one, and back when it closes. */
export function PageFocus({ children, options }: PageFocusProps) {
  const page = useRef<ComponentRef<typeof View>>(null);
  const [focusedBefore] = useState(() => document.activeElement);
  useEffect(() => {
    if (isFocusLost()) focusOnce(page.current as unknown as HTMLElement);
    return () => {
      if (isFocusLost() && focusedBefore instanceof HTMLElement) focusedBefore.focus({ preventScroll: true });
    };
  }, [focusedBefore]);
  return (
    <View ref={page} role="region" aria-label={options?.title} style={styles.page}>
      {children}
    </View>
  );
}

/** Later presses between its buttons must not focus the page: the keys would no longer scroll the list under them. */
function focusOnce(element: HTMLElement) {
  element.tabIndex = -1;
  element.focus({ preventScroll: true });
  element.addEventListener('blur', () => element.removeAttribute('tabindex'), { once: true });
}
