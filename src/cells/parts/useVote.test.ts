import { beforeEach, expect, test, vi } from 'vitest';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useVote } from './useVote';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-01T23:30:00') });
  stores.memberStore.setCurrentMemberId('me');
  return () => void vi.useRealTimers();
});

const theirs = { user_id: 'other', date: '2026-01-01' };
const mine = { user_id: 'me', date: '2026-03-01' };

test('a press adds a vote with the current day of the device, and another press removes it', () => {
  const before = { total_votes: 1, votes: [theirs] };
  const { hasVoted, onVote } = runHook(() => useVote(before));
  expect(hasVoted).toBe(false);

  const cast = onVote(before, hasVoted);
  expect(cast).toEqual({ total_votes: 2, votes: [theirs, mine] });
  const after = runHook(() => useVote(cast));
  expect(after.hasVoted).toBe(true);
  expect(after.onVote(cast, after.hasVoted)).toEqual(before);
  // Stored without a total.
  expect(after.onVote({ total_votes: 0, votes: [mine] }, true)).toEqual({ total_votes: 0, votes: [] });
});

test('people who are not members of the workspace cannot vote', () => {
  stores.memberStore.setCurrentMemberId('');
  const value = { total_votes: 1, votes: [theirs] };
  expect(runHook(() => useVote(value)).onVote(value, false)).toBe(value);
});

test('the total includes all records but deleted ones, also when a lookup shows the field', () => {
  const record = (id: string, total_votes: unknown) => ({ id, application_id: 'a1', votes: { total_votes } });
  stores.applicationListStore.upsertApplication({
    ...stores.applicationListStore.getCurrentApplication(''),
    id: 'a1',
  });
  const deleted = { ...record('4', 7), deleted_date: { date: '2026-01-01' } };
  stores.solutionRecordsStore.setRecords('a1', [
    record('1', 2),
    record('2', '3'),
    record('3', null),
    deleted,
  ]);
  const { getTotalCount } = runHook(() => useVote(null, 'votes_target_field'), {
    context: { applicationId: 'a1' },
  });
  expect(getTotalCount).toBe(5);
});
