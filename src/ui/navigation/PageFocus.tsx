import type { ReactElement } from 'react';

export interface PageFocusProps {
  children: ReactElement;
  /** From the navigation. */
  options?: { title?: string };
}

/** Wraps full pages. Devices move the focus of their screen readers themselves. */
export function PageFocus({ children }: PageFocusProps) {
  return children;
}
