import type { ReactNode, Ref } from 'react';
import type { Animated } from 'react-native';

export interface BoardScrollerHandle {
  scrollBy(x: number, y: number): void;
  /** Android would scroll the board instead of a carousel inside of it. */
  setHorizontalEnable(isEnabled: boolean): void;
}

export interface BoardScrollerProps {
  /** The size of the whole board, without the column headers. */
  width: number;
  height: number;
  /** The column headers, which stay visible above the cards. */
  headers: ReactNode;
  headersHeight: number;
  /** What stands after the last column header. The Tab key reaches it after the cards, because it is at their end. */
  afterHeaders: ReactNode;
  /** Follows the horizontal scroll position. */
  scrollX: Animated.Value;
  onScroll(position: { left?: number; top?: number }): void;
  ref?: Ref<BoardScrollerHandle>;
  children: ReactNode;
}
