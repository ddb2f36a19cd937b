/** Where each row of a list begins; the last entry is the height of the whole list. */
export type RowTops = readonly number[];

/** What can be seen of the list. */
export interface Sight {
  offset: number;
  height: number;
}

/** Positions in the list; `last` is the one after the last row. */
export interface RowWindow {
  first: number;
  last: number;
}

/** How far around what can be seen rows are drawn: while the list moves, and once it rests. */
const MOVING = 300;
export const RESTING = 1200;
/** The height of all drawn rows at most, on the highest of screens too. */
const MOST_DRAWN = 3600;

export function getRowTops<Row>(rows: readonly Row[], getHeight: (row: Row) => number): RowTops {
  const tops = [0];
  let top = 0;
  for (const row of rows) tops.push((top += getHeight(row)));
  return tops;
}

/** The position of the row at that height. */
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

/** The rows in sight and so far around. Nobody scrolls past the end, but the list may have become shorter. */
export function getRowWindow(tops: RowTops, { offset, height }: Sight, around: number): RowWindow {
  const top = Math.max(0, Math.min(offset, tops.at(-1)! - height));
  const ahead = Math.max(0, Math.min(around, (MOST_DRAWN - height) / 2));
  return {
    first: findRowAt(tops, Math.max(0, top - ahead)),
    last: Math.min(tops.length - 1, findRowAt(tops, top + height + ahead) + 1),
  };
}

/**
 * The rows to draw at once after the list has moved: those that are missing around what can be seen,
 * beside those drawn already. After a jump only what can be seen, which is quick.
 */
export function moveRowWindow(drawn: RowWindow, tops: RowTops, sight: Sight): RowWindow {
  const seen = getRowWindow(tops, sight, 0);
  if (seen.first >= drawn.last || seen.last <= drawn.first) return seen;
  const needed = getRowWindow(tops, sight, MOVING);
  if (needed.first >= drawn.first && needed.last <= drawn.last) return drawn;
  const kept = getRowWindow(tops, sight, RESTING);
  return {
    first: Math.min(needed.first, Math.max(drawn.first, kept.first)),
    last: Math.max(needed.last, Math.min(drawn.last, kept.last)),
  };
}
