/*
 * Checks `useWorkspacePermissions` against the real stores: `enter` fills them with one member,
 * one solution and one application, then runs the hook through `runHook`. The first table covers
 * roles and ownership, the second the access that members and teams get at the Advanced level. The
 * remaining tests cover the template preview, records opened from another place, and overrides.
 * Because the stores are shared by the whole module, each test starts by clearing them.
 */
import { beforeEach, expect, test } from 'vitest';
import { FieldType } from '@/model/fields/FieldType';
import type { MemberModel } from '@/model/people/MemberModel';
import type { TeamModel } from '@/model/people/TeamModel';
import { initialRecordModalData } from '@/model/records/RecordModalData';
import type { RecordModel } from '@/model/records/RecordModel';
import { type ApplicationModel, defaultApplication } from '@/model/solutions/ApplicationModel';
import type { PermissionAccess } from '@/model/solutions/PermissionAccess';
import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';
import type { PermissionsModel } from '@/model/solutions/PermissionsModel';
import { defaultSolution, type SolutionModel } from '@/model/solutions/SolutionModel';
import { forgetWorkspace } from './forgetWorkspace';
import { stores } from './stores';
import { runHook } from './testing/runHook';
import { useWorkspacePermissions } from './useWorkspacePermissions';

// Also runs before each row of the tables. Without it, the template id set in one test would still
// be there in the next.
beforeEach(forgetWorkspace);

const team = { slug: 'team', label: 'Team', field_type: FieldType.userfield, params: {} };
const steps = { slug: 'steps', label: 'Steps', field_type: FieldType.checklistfield, params: {} };
/**
 * The slugs `team` and `steps` in the structure are the keys under which `taskOf` stores its
 * values, so the two have to be changed together.
 */
const tasks = { ...defaultApplication, id: 'a1', solution: 's1', structure: [team, steps] };

/**
 * Varies the three ways in which a member can be tied to a record. For example, `taskOf('other',
 * [], 'me')` was created by someone else, has an empty team, and has one checklist item assigned
 * to `me`.
 */
function taskOf(creator: string, members: string[] = [], assignee = ''): Partial<RecordModel> {
  const checklist = { items: [{ assignee }] };
  return { id: 'r1', first_created: { by: creator, on: '' }, team: members, steps: checklist };
}

/**
 * Fills the stores first and runs the hook last, since `runHook` renders once and would miss later
 * changes. A second call in the same test sets the same ids again. `access` is spread last, so it
 * can override the default permissions and also `owners`.
 */
function enter(
  role: MemberModel['role'],
  isOwner: boolean,
  access: Partial<PermissionsModel> = {},
  record?: Partial<RecordModel>,
) {
  stores.memberStore.setMembers([{ id: 'me', role } as MemberModel]);
  stores.memberStore.setCurrentMemberId('me');
  const permissions = { ...defaultSolution.permissions, owners: isOwner ? ['me'] : ['other'], ...access };
  stores.solutionListStore.setSolutions([{ ...defaultSolution, id: 's1', permissions }]);
  stores.applicationListStore.upsertApplication(tasks);
  return runHook(() => useWorkspacePermissions(record), {
    context: { solutionId: 's1', applicationId: 'a1' },
  });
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

// `may` applies when someone else owns the solution, `mayAsOwner` when the member does. For role
// 2, ownership adds `canEditReport` and `canEditSolution`; for roles 5 and 9 it adds nothing. Role
// 4 is given as a string to cover that form too.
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
  // Collects the names of the granted permissions. Both sides are sorted because `toEqual`
  // compares arrays in order, and the match is exact: a newly granted permission fails the test
  // until it is listed.
  const allowed = (isOwner: boolean) =>
    Object.entries(enter(role, isOwner).permissions)
      .filter(([, isAllowed]) => isAllowed)
      .map(([name]) => name)
      .toSorted();
  expect(allowed(false)).toEqual(may.toSorted());
  expect(allowed(true)).toEqual(mayAsOwner.toSorted());
});

// The rows with records show what ties count. An editor may edit a record they created, but not
// one where they are merely on the team. For a contributor it is the reverse: being on the team or
// assigned a checklist item is enough, having created the record is not. Access of the member and
// of their team adds up, so a viewer whose team is a contributor may do both. An administrator
// listed as a viewer loses nothing.
test.each<{
  members?: PermissionAccess[];
  teams?: PermissionAccess[];
  role?: number;
  record?: Partial<RecordModel>;
  /**
   * Names that are left out are expected to be false, so an empty list means that neither records
   * permission is granted.
   */
  may: string[];
}>([
  { members: ['viewer'], may: [] },
  { members: ['commenter'], may: [] },
  { members: ['assignee'], may: ['canEditRecord'] },
  { members: ['editor'], record: taskOf('me'), may: records },
  { members: ['editor'], record: taskOf('other', ['me']), may: ['canAddRecord'] },
  { members: ['contributor'], record: taskOf('me', ['other'], 'other'), may: ['canAddRecord'] },
  { members: ['contributor'], record: taskOf('other', ['other', 'me']), may: records },
  { members: ['contributor'], record: taskOf('other', [], 'me'), may: records },
  {
    members: ['contributor'],
    record: { id: 'r1', first_created: { by: 'me', on: '' } },
    may: ['canAddRecord'],
  },
  // Before the record is loaded, and for some record.
  { members: ['contributor'], record: { id: 'r1' }, may: records },
  { members: ['contributor'], may: records },
  { members: ['viewer'], teams: ['contributor'], may: records },
  { members: ['viewer'], teams: ['assignee'], record: taskOf('other', ['me']), may: ['canEditRecord'] },
  { members: ['viewer'], teams: ['assignee'], record: taskOf('other', ['other']), may: [] },
  { teams: ['viewer'], may: [] },
  { teams: [], may: records },
  { members: ['viewer'], role: 1, may: records },
])(
  '$members and their team $teams may do with records: $may',
  ({ members = [], teams = [], role = 3, record, may }) => {
    // The team contains `me` in each row, even where it has no access entry, so belonging to a
    // team does not by itself decide the result.
    stores.memberStore.setTeams([{ id: 'team', members: ['me'] } as TeamModel]);
    const entries = (entity: string, accesses: PermissionAccess[]) =>
      accesses.map((access) => ({ entity, access }));
    // Someone else is always listed as an owner, so the member list is never empty. In the row
    // with `teams: []`, `me` therefore has no entry at all and is still expected to keep the
    // rights of role 3.
    const access = {
      level: PermissionsLevel.Advanced,
      members: [...entries('me', members), ...entries('other', ['owner'])],
      teams: entries('team', teams),
    };
    const { permissions } = enter(role, false, access, record);
    const { canAddRecord, canEditRecord } = permissions;
    expect({ canAddRecord, canEditRecord }).toEqual({
      canAddRecord: may.includes('canAddRecord'),
      canEditRecord: may.includes('canEditRecord'),
    });
  },
);

// Uses the strongest case, an administrator who owns the solution. `isAdmin` stays true in the
// preview, so code has to ask `permissions` and not the role. The template id is set before
// `enter`, which runs the hook.
test('in the preview of a template nobody may do anything', () => {
  stores.solutionTemplateStore.setSolutionTemplateId('template');
  const { isAdmin, isViewOnly, permissions } = enter(1, true);
  expect([isAdmin, isViewOnly]).toEqual([true, true]);
  expect(Object.values(permissions)).not.toContain(true);
});

test('the record decides, not the place from which it was opened', () => {
  const access = (level: PermissionAccess) => ({
    level: PermissionsLevel.Advanced,
    members: [{ entity: 'me', access: level }],
  });
  // The result is not needed; the call sets up `s1` as a place where the member has full access.
  // The solution `s2` is added afterwards, with access as a viewer.
  enter(3, false, access('full_access'));
  const permissions = { ...defaultSolution.permissions, ...access('viewer') };
  const office = { ...defaultSolution, id: 's2', permissions };
  const devices = { ...defaultApplication, id: 'a2', solution: 's2' };
  const people = { ...defaultApplication, id: 'a3', solution: 'workspace' };
  stores.solutionListStore.upsertSolution(office);
  stores.applicationListStore.upsertApplication(devices);
  stores.applicationListStore.setSystemApplications([people]);
  // The context stays at `a1` in `s1`, while the modal entry and the route's solution describe the
  // record. The key `form` has to match in both, or the hook finds no entry and falls back to the
  // place.
  const canEdit = (currentApplication: ApplicationModel, solution: SolutionModel) => {
    stores.recordStore.setRecordModals('form', { ...initialRecordModalData, currentApplication });
    return runHook(() => useWorkspacePermissions().permissions.canEditRecord, {
      context: { solutionId: 's1', applicationId: 'a1' },
      params: { modalKey: 'form', solution },
    });
  };
  expect(canEdit(devices, office)).toBe(false);
  // The system application belongs to neither solution, so full access to `s1`, passed here as the
  // route's solution, must not allow editing.
  expect(canEdit(people, stores.solutionListStore.currentSolution('s1'))).toBe(false);

  // Only the stored solution changes; `office`, passed again below, still says viewer. The result
  // turns true because the stored solution takes precedence over the route parameter.
  stores.solutionListStore.updateSolution('s2', 'permissions', { ...permissions, ...access('full_access') });
  expect(canEdit(devices, office)).toBe(true);
});

// Role 3 starts with `canAddRecord` and `canEditRecord` true and `canAddReport` false. The
// override takes away the first, the second is not mentioned and stays, and setting the third to
// true grants nothing.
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
