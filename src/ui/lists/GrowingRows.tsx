import type { ReactNode } from 'react';
import { GrowingList } from './GrowingList';

/** About as many as a screen shows. */
export const ROWS_STEP = 30;

/** The rows of a scrolling sheet or page, which may be hundreds: they are mounted as they come near the screen. */
export function GrowingRows({ children }: { children: readonly ReactNode[] }) {
  return <GrowingList step={ROWS_STEP}>{children}</GrowingList>;
}
