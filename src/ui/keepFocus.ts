import type { ViewProps } from 'react-native';

/**
 * For what stands beside a text field and acts on it: in a browser the field would lose the focus before the
 * press is over, and what shows only while editing would be gone by then.
 */
export const keepFocus = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
} as ViewProps;
