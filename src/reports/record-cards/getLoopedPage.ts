/** Where a looped carousel stands: its page from 1, and the offset to jump to when it stands on a copy. */
export interface CarouselPlace {
  page: number;
  jumpTo?: number;
}

/**
 * The page at a scroll offset. A looped carousel of several images starts with a copy of the last one and ends with a
 * copy of the first one: from a copy, it jumps to the original.
 */
export function getLoopedPage(offset: number, width: number, count: number): CarouselPlace {
  const entry = offset / width;
  // Browsers may stop at a fraction of a pixel.
  const isAt = (position: number) => Math.abs(entry - position) * width < 1;
  if (isAt(count + 1)) return { page: 1, jumpTo: width };
  if (isAt(0)) return { page: count, jumpTo: count * width };
  return { page: Math.min(Math.max(Math.round(entry), 1), count) };
}
