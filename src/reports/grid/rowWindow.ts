/** Where each row of a list begins; the last entry is the height of the whole list. */
export type RowTops = readonly number[];

export interface ScrollPosition {
  offset: number;
  /** The height of what can be seen. */
  height: number;
}

/** Positions in the list; `last` is the one after the last row. */
export interface RowWindow {
  first: number;
  last: number;
}

/** How far from what can be seen rows are drawn already. */
const AHEAD = 1200;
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

/** The rows to draw. Nobody scrolls past the end, but the list may have become shorter. */
export function getRowWindow(tops: RowTops, { offset, height }: ScrollPosition): RowWindow {
  const top = Math.max(0, Math.min(offset, tops.at(-1)! - height));
  const ahead = Math.max(0, Math.min(AHEAD, (MOST_DRAWN - height) / 2));
  return {
    first: findRowAt(tops, Math.max(0, top - ahead)),
    last: Math.min(tops.length - 1, findRowAt(tops, top + height + ahead) + 1),
  };
}
