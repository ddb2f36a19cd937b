import type { ReactNode, Ref } from 'react';

export interface GridScrollerHandle {
  scrollTo(offset: number, isAnimated?: boolean): void;
}

export interface GridScrollerProps {
  /** The width of headers and rows. */
  width: number;
  /** The total height of all rows. */
  contentHeight: number;
  /** Without the column headers. */
  rowCount: number;
  /** The column headers, which stay visible above the rows. */
  titles: ReactNode;
  onScroll(offset: number): void;
  /** Reports the height of the visible area. */
  onHeight(height: number): void;
  ref?: Ref<GridScrollerHandle>;
  children: ReactNode;
}
