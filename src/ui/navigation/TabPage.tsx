import type { ReactElement } from 'react';

export interface TabPageProps {
  children: ReactElement;
}

/** Wraps each page of swipeable tabs. Only browsers have to keep the keyboard out of the pages beside the open one. */
export function TabPage({ children }: TabPageProps) {
  return children;
}
