/*
 * Runs `useTargetSolutions` against the real stores for two roles, checking who may choose which
 * solutions and in what order.
 */
import { expect, test } from 'vitest';
import type { MemberModel } from '@/model/people/MemberModel';
import { MemberRole } from '@/model/people/MemberRole';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useTargetSolutions } from './useTargetSolutions';

test.each([
  [MemberRole.accountAdministrator, ['A', 'B']],
  [MemberRole.solutionManager, ['A']],
])('the role %s can move a table to %s', (role, names) => {
  // Builds only the fields that the hook reads, hence the cast; the name doubles as the id.
  const solution = (name: string, owner: string, more: Partial<SolutionModel> = {}) =>
    ({ id: name, name, permissions: { owners: [owner] }, ...more }) as unknown as SolutionModel;
  stores.memberStore.setMembers([{ id: 'me', role } as unknown as MemberModel]);
  stores.memberStore.setCurrentMemberId('me');
  // B is put before A to show that the result is sorted. The last three belong to the member, so
  // ownership cannot be the reason they are missing.
  stores.solutionListStore.setSolutions([
    solution('B', 'other'),
    solution('A', 'me'),
    solution('open', 'me'),
    solution('hidden', 'me', { hidden: true }),
    solution('deleted', 'me', { delete_date: '2026-01-01' }),
  ]);
  const targets = runHook(useTargetSolutions, { context: { solutionId: 'open' } });
  expect(targets.map(({ name }) => name)).toEqual(names);
});
