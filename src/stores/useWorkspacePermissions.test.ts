import { beforeEach, expect, test } from 'vitest';
import type { MemberModel } from '@/model/people/MemberModel';
import type { TeamModel } from '@/model/people/TeamModel';
import type { PermissionAccess } from '@/model/solutions/PermissionAccess';
import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';
import type { PermissionsModel } from '@/model/solutions/PermissionsModel';
import { defaultSolution } from '@/model/solutions/SolutionModel';
import { forgetWorkspace } from './forgetWorkspace';
import { stores } from './stores';
import { runHook } from './testing/runHook';
import { useWorkspacePermissions } from './useWorkspacePermissions';

beforeEach(forgetWorkspace);

function enter(
  role: MemberModel['role'],
  isOwner: boolean,
  access: Partial<PermissionsModel> = {},
  createdBy = '',
) {
  stores.memberStore.setMembers([{ id: 'me', role } as MemberModel]);
  stores.memberStore.setCurrentMemberId('me');
  const permissions = { ...defaultSolution.permissions, owners: isOwner ? ['me'] : ['other'], ...access };
  stores.solutionListStore.setSolutions([{ ...defaultSolution, id: 's1', permissions }]);
  return runHook(() => useWorkspacePermissions(createdBy), { context: { solutionId: 's1' } });
}

const everything = [
  'canAddRecord',
  'canAddReport',
  'canAddSolution',
  'canEditRecord',
  'canEditReport',
  'canEditSolution',
  'canInviteMember',
];
const records = ['canAddRecord', 'canEditRecord'];
const ownSolution = ['canEditReport', 'canEditSolution'];

test.each([
  { who: 'an administrator', role: 1, may: everything, mayAsOwner: everything },
  { who: 'the system', role: '4', may: everything, mayAsOwner: everything },
  {
    who: 'a solution manager',
    role: 2,
    may: [...records, 'canAddReport', 'canAddSolution'],
    mayAsOwner: [...records, ...ownSolution, 'canAddReport', 'canAddSolution'],
  },
  { who: 'an ordinary member', role: 3, may: records, mayAsOwner: [...records, ...ownSolution] },
  { who: 'a guest', role: 5, may: [], mayAsOwner: [] },
  { who: 'a member of a role that came later', role: 9, may: [], mayAsOwner: [] },
])('what $who may do', ({ role, may, mayAsOwner }) => {
  const allowed = (isOwner: boolean) =>
    Object.entries(enter(role, isOwner).permissions)
      .filter(([, isAllowed]) => isAllowed)
      .map(([name]) => name)
      .toSorted();
  expect(allowed(false)).toEqual(may.toSorted());
  expect(allowed(true)).toEqual(mayAsOwner.toSorted());
});

test.each<{
  members?: PermissionAccess[];
  teams?: PermissionAccess[];
  role?: number;
  createdBy?: string;
  may: string[];
}>([
  { members: ['viewer'], may: [] },
  { members: ['commenter'], may: [] },
  { members: ['assignee'], may: ['canEditRecord'] },
  { members: ['editor'], createdBy: 'me', may: records },
  { members: ['editor'], createdBy: 'other', may: ['canAddRecord'] },
  { members: ['contributor'], createdBy: 'other', may: records },
  { members: ['viewer'], teams: ['contributor'], may: records },
  { teams: ['viewer'], may: [] },
  { teams: [], may: records },
  { members: ['viewer'], role: 1, may: records },
])(
  '$members and their team $teams may do with records: $may',
  ({ members = [], teams = [], role = 3, createdBy, may }) => {
    stores.memberStore.setTeams([{ id: 'team', members: ['me'] } as TeamModel]);
    const entries = (entity: string, accesses: PermissionAccess[]) =>
      accesses.map((access) => ({ entity, access }));
    const access = {
      level: PermissionsLevel.Advanced,
      members: [...entries('me', members), ...entries('other', ['owner'])],
      teams: entries('team', teams),
    };
    const { permissions } = enter(role, false, access, createdBy);
    const { canAddRecord, canEditRecord } = permissions;
    expect({ canAddRecord, canEditRecord }).toEqual({
      canAddRecord: may.includes('canAddRecord'),
      canEditRecord: may.includes('canEditRecord'),
    });
  },
);

test('in the preview of a template nobody may do anything', () => {
  stores.solutionTemplateStore.setSolutionTemplateId('template');
  const { isAdmin, isViewOnly, permissions } = enter(1, true);
  expect([isAdmin, isViewOnly]).toEqual([true, true]);
  expect(Object.values(permissions)).not.toContain(true);
});

test('overrides can only remove permissions', () => {
  const { getExtendedPermission } = enter(3, false);
  const { canAddRecord, canEditRecord, canAddReport } = getExtendedPermission({
    canAddRecord: false,
    canAddReport: true,
  });
  expect({ canAddRecord, canEditRecord, canAddReport }).toEqual({
    canAddRecord: false,
    canEditRecord: true,
    canAddReport: false,
  });
});
