/** The offset of each row; the last entry is the height of the whole list. */
export type RowTops = readonly number[];

/** The visible part of the list. */
export interface Sight {
  offset: number;
  height: number;
}

/** Row indexes; `last` is exclusive. */
export interface RowWindow {
  first: number;
  last: number;
}

/** How far beyond the visible part rows are rendered: while scrolling, and when idle. */
const MOVING = 300;
export const RESTING = 1200;
/** The maximum height of all rendered rows, even on very tall screens. */
const MOST_DRAWN = 3600;

export function getRowTops<Row>(rows: readonly Row[], getHeight: (row: Row) => number): RowTops {
  const tops = [0];
  let top = 0;
  for (const row of rows) tops.push((top += getHeight(row)));
  return tops;
}

/** The index of the row at that offset. */
export function findRowAt(tops: RowTops, offset: number): number {
  let low = 0;
  let high = tops.length - 1;
  while (low < high) {
    const middle = (low + high + 1) >>> 1;
    if (tops[middle]! <= offset) low = middle;
    else high = middle - 1;
  }
  return low;
}

/**
 * The visible rows and those within `around`. Clamps the offset, because the list may have become shorter.
 */
export function getRowWindow(tops: RowTops, { offset, height }: Sight, around: number): RowWindow {
  const top = Math.max(0, Math.min(offset, tops.at(-1)! - height));
  const ahead = Math.max(0, Math.min(around, (MOST_DRAWN - height) / 2));
  return {
    first: findRowAt(tops, Math.max(0, top - ahead)),
    last: Math.min(tops.length - 1, findRowAt(tops, top + height + ahead) + 1),
  };
}

/**
 * The rows to render immediately while scrolling: those already rendered, plus missing ones near the visible
 * part. After a jump only the visible rows, because that is fast.
 */
export function moveRowWindow(
  drawn: RowWindow,
  tops: RowTops,
  sight: Sight,
  ahead: number = MOVING,
): RowWindow {
  const seen = getRowWindow(tops, sight, 0);
  if (seen.first >= drawn.last || seen.last <= drawn.first) return seen;
  const needed = getRowWindow(tops, sight, ahead);
  if (needed.first >= drawn.first && needed.last <= drawn.last) return drawn;
  const kept = getRowWindow(tops, sight, RESTING);
  return {
    first: Math.min(needed.first, Math.max(drawn.first, kept.first)),
    last: Math.max(needed.last, Math.min(drawn.last, kept.last)),
  };
}
