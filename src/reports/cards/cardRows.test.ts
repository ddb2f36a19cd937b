import { expect, test } from 'vitest';
import type { GroupRowModel } from '@/report-engine/pipeline/groupRows';
import { getCardWidth, getColumnCount, hasCards, toCardRows } from './cardRows';

const landscape = { width: 1024, height: 768 };
const portrait = { width: 768, height: 1024 };
const desktop = { width: 2560, height: 1440 };

test.each([
  { size: 's', window: landscape, count: 4 },
  { size: 's', window: portrait, count: 3 },
  { size: 'm', window: landscape, count: 2 },
  { size: 'l', window: portrait, count: 1 },
  { size: undefined, window: portrait, count: 2 },
  { size: 'm', window: desktop, count: 4 },
  { size: 's', window: landscape, viewWidth: 500, count: 2 }, // a widget
] as const)('$size cards in a window of $window.width', ({ size, window, count, ...rest }) => {
  const { viewWidth = window.width } = rest as { viewWidth?: number };
  expect(getColumnCount(size, window, viewWidth, true)).toBe(count);
  expect(getColumnCount(size, window, viewWidth, false)).toBe(1);
});

test('cards fill the width, and each group starts a new row', () => {
  expect(getCardWidth(1024, 0, 4)).toBe(242);
  const group = (key: string) => ({ key, countRecords: 0 }) as GroupRowModel;
  const card = (key: string) => ({ key, record: { id: key } }) as unknown as GroupRowModel;
  const rows = [group('A'), card('1'), card('2'), card('3'), group('B'), card('4')];
  const arranged = toCardRows(rows, 2).map((row) =>
    hasCards(row) ? row.cards.map(({ key }) => key).join() : row.key,
  );
  expect(arranged).toEqual(['A', '1,2', '3', 'B', '4']);
});
