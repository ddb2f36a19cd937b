import { expect, test } from 'vitest';
import {
  findPlaceAt,
  getBoardLayout,
  getBoardSizes,
  getCardPosition,
  getCardsIn,
  getSectionTop,
} from './boardLayout';
import type { KanbanDataModel } from './kanbanData';

const VIEW = { width: 1000, height: 800 };

/** A board with these numbers of cards, by swimlane and column. */
function createBoard(counts: number[][]) {
  const cells = counts.map((columns, section) =>
    columns.map((count, column) =>
      Array.from({ length: count }, (_, row) => ({ id: `${section}/${column}/${row}`, application_id: '' })),
    ),
  );
  return { cells, columns: counts[0], sections: counts } as unknown as KanbanDataModel;
}

const sizes = getBoardSizes(239, 300, 1, true);
const inView = (left: number, top: number) => ({
  left,
  top,
  right: left + VIEW.width,
  bottom: top + VIEW.height,
});

test('the cards that are rendered are those in sight, and each is found where it is drawn', () => {
  const data = createBoard([
    [5000, 3, 0, 1, ...Array<number>(300).fill(40)],
    [2, 100, 0, 0, ...Array<number>(300).fill(0)],
  ]);
  const layout = getBoardLayout(data, sizes, true, () => false, VIEW.height);
  for (const [left, top] of [
    [0, 0],
    [0, 900_000],
    [50_000, 5000],
    [0, layout.tops[1]! - 300],
  ] as const) {
    const cards = getCardsIn(layout, data, inView(left, top));
    expect(cards.length).toBeGreaterThan(0);
    expect(cards.length).toBeLessThan(60);
    for (const card of cards) {
      const { section, column, row } = findPlaceAt(layout, card.left + 10, card.top + 10);
      expect(`${section}/${column}/${row}`).toBe(card.record.id);
      expect(getCardPosition(layout, { section, column, row })).toEqual({ left: card.left, top: card.top });
    }
  }
});

test('a folded swimlane leaves only its header; the last one fills the view', () => {
  const data = createBoard([
    [9, 1],
    [1, 0],
  ]);
  const layout = getBoardLayout(data, sizes, true, (section) => section === 0, VIEW.height);
  expect(getCardsIn(layout, data, inView(0, 0)).map(({ record }) => record.id)).toEqual(['1/0/0']);
  expect(getSectionTop(layout, 1)).toBeLessThan(150);
  expect(layout.tops.at(-1)).toBe(VIEW.height);
});
