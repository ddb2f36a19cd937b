import type { ReactNode, Ref } from 'react';

export interface GridScrollerHandle {
  scrollTo(offset: number, isAnimated?: boolean): void;
}

export interface GridScrollerProps {
  /** How wide titles and rows are. */
  width: number;
  /** How high all rows are together. */
  contentHeight: number;
  /** Stay in sight above the rows. */
  titles: ReactNode;
  onScroll(offset: number): void;
  /** Tells the height of what can be seen of the rows. */
  onHeight(height: number): void;
  ref?: Ref<GridScrollerHandle>;
  children: ReactNode;
}
