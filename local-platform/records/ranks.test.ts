/*
 * Plays drops on a small board in memory and reads the order back from the ranks that newRank
 * gives, each drop working on the ranks left by those before.
 */
import { expect, test } from 'vitest';
import type { RecordData } from '../data/types.ts';
import { rankOf } from './emptyRecord.ts';
import { newRank, type RankingParams } from './ranks.ts';

function createBoard(ids: string[]) {
  let records = ids.map(
    (id, index) => ({ id, ranking: { default: rankOf(index + 1) } }) as unknown as RecordData,
  );
  return {
    drop(id: string, place: RankingParams) {
      const moved = records.find((record) => record.id === id)!;
      const ranking = { ...moved.ranking, ...newRank(moved, records, { ...place, report_id: 'board' }) };
      records = records.map((record) => (record === moved ? { ...moved, ranking } : record));
    },
    getOrder() {
      // A card that was never dropped has no rank under board and counts by its default, the same
      // fallback as in newRank.
      const rank = ({ ranking }: RecordData) => ranking.board ?? ranking.default!;
      expect(new Set(records.map(rank)).size).toBe(records.length);
      return records
        .toSorted((a, b) => (rank(a) < rank(b) ? -1 : 1))
        .map(({ id }) => id)
        .join('');
    },
  };
}

test('cards that are dropped at the same place keep the order in which they were dropped', () => {
  const board = createBoard(['a', 'b', 'c', 'd', 'e']);
  board.drop('d', { next_record_id: 'b' });
  board.drop('e', { next_record_id: 'b' });
  expect(board.getOrder()).toBe('adebc');
  board.drop('a', { previous_record_id: 'd' });
  expect(board.getOrder()).toBe('daebc');
  // From daebc, c goes before d, which gives cdaeb; then d goes after b, which gives caebd.
  board.drop('c', { next_record_id: 'd' });
  board.drop('d', { previous_record_id: 'b' });
  expect(board.getOrder()).toBe('caebd');
});

test('there is always room between two cards', () => {
  const board = createBoard(['a', 'b', 'c']);
  // Each drop lands right after a, in about half the gap of the one before, so 200 of them need
  // more digits than a number holds. The last count, 199, is odd and moves c.
  for (let count = 0; count < 200; count++) board.drop(count % 2 ? 'c' : 'b', { previous_record_id: 'a' });
  expect(board.getOrder()).toBe('acb');
});
