import { columnCountTablet, CardSizeEnum } from '@/fields/layoutSizes';
import {
  type GroupHeaderRow,
  type GroupRecordRow,
  type GroupRowModel,
  isRecordRow,
} from '@/report-engine/pipeline/groupRows';

/** The cards that are side by side. */
export interface CardsRow {
  cards: GroupRecordRow[];
}

export type CardListRow = CardsRow | GroupHeaderRow;

export function hasCards(row: CardListRow): row is CardsRow {
  return 'cards' in row;
}

/** Arranges the records of each group in rows of `columnCount` cards. */
export function toCardRows(rows: readonly GroupRowModel[], columnCount: number): CardListRow[] {
  const arranged: CardListRow[] = [];
  let current: CardsRow | undefined;
  for (const row of rows) {
    if (!isRecordRow(row)) {
      arranged.push(row);
      current = undefined;
    } else if (current && current.cards.length < columnCount) {
      current.cards.push(row);
    } else {
      current = { cards: [row] };
      arranged.push(current);
    }
  }
  return arranged;
}

/** The space at both sides of the list, without the cards' own margins. */
export const LIST_PADDING = 24;
/** The space between two cards. */
export const CARD_GAP = 8;
/** The indent of the cards in a group, by the number of its levels. */
const levelIndents = [0, 24, 40, 56] as const;
/** Widgets are narrower than the screen; a tablet's screen always has room for its columns. */
const LEAST_WIDTH = 230;
/** In wider windows, more columns keep the cards as wide as on this screen. */
const WIDEST_TABLET = 1366;

export function getIndent(level: number): number {
  return levelIndents[level] ?? levelIndents[levelIndents.length - 1]!;
}

export function getColumnCount(
  size: CardSizeEnum | undefined,
  window: { width: number; height: number },
  viewWidth: number,
  isTablet: boolean,
): number {
  if (!isTablet) return 1;
  const orientation = window.width > window.height ? 'landscape' : 'portrait';
  const count = columnCountTablet[orientation][size ?? CardSizeEnum.medium];
  if (viewWidth > WIDEST_TABLET) return Math.ceil((count * viewWidth) / WIDEST_TABLET);
  return Math.max(1, Math.min(count, Math.floor(viewWidth / LEAST_WIDTH)));
}

export function getCardWidth(viewWidth: number, level: number, columnCount: number): number {
  return (viewWidth - LIST_PADDING - getIndent(level)) / columnCount - CARD_GAP;
}
