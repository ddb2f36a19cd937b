import type { ReactNode } from 'react';

/** A position in the area. */
export interface Point {
  x: number;
  y: number;
}

/**
 * Recognises drags in an area: a finger first rests on a card, because a moving finger scrolls; a mouse moves at once.
 */
export interface DragAreaProps {
  isEnabled: boolean;
  /** Returns whether there is something to drag at that position. */
  onStart(point: Point): boolean;
  onMove(point: Point): void;
  onDrop(): void;
  onCancel(): void;
  children: ReactNode;
}

/** How long a finger rests before a drag begins, in milliseconds. */
export const DRAG_DELAY = 300;
