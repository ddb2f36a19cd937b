/*
 * Checks who has access, who is counted, who can be mentioned and which teams are offered, using
 * one list of members and three teams. The teams, and the members for mentions, come from the
 * stores, so these are filled before each test; the other checks are handed the members directly.
 * Importing `stores` also matters because `getStores` throws until the root store exists.
 */
import { beforeEach, expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import { sortMembers, sortMembersDefault } from '@/model/people/memberChecks';
import type { MemberModel } from '@/model/people/MemberModel';
import { defaultApplication, type ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { PermissionsModel } from '@/model/solutions/PermissionsModel';
import { defaultSolution } from '@/model/solutions/SolutionModel';
import {
  filterMembersByPermissions,
  filterSolutionMembers,
  filterSolutionTeams,
  getAdvancedMembersCount,
  getMentionMembers,
  getTeamMembersCount,
} from './memberPermissions';
import { stores } from './stores';

/**
 * The defaults pass all filters for access, so a member is left out because of the values that a
 * test overrides.
 */
const member = (id: string, values: Partial<MemberModel> = {}): MemberModel => ({
  id,
  email: [`${id}@example.com`],
  fullName: { first_name: id, last_name: '' },
  role: 3,
  status: { value: '1' },
  deleted_date: { date: null },
  ...values,
});

/**
 * Apart from "zoe" and "ann", each differs from the defaults in one respect. "undated" is dropped
 * because the filter wants a deletion date of exactly null, not a missing one.
 */
const members = [
  member('zoe'),
  member('admin', { role: '1' }),
  member('guest', { role: 5 }),
  member('bot', { role: 4 }),
  member('gone', { deleted_date: { date: '2026-01-01' } }),
  member('undated', { deleted_date: undefined }),
  member('idle', { status: { value: '2' } }),
  member('nameless', { fullName: {} }),
  member('new', { status: { value: '4' } }),
  member('ann'),
];

const permissions = (values: object) =>
  ({ level: 'advanced', members: [], teams: [], owners: [], ...values }) as PermissionsModel;
/**
 * "viewer" is neither an editing nor an assignee level, so such an entry gives access without
 * restricting the member to assigned records.
 */
const entry = (entity: string, access = 'viewer') =>
  ({ entity, access }) as PermissionsModel['members'][number];
const ids = (list: { id: string }[]) => list.map(({ id }) => id);

beforeEach(() => {
  stores.memberStore.setMembers(members);
  stores.memberStore.setTeams([
    { id: 't1', name: 'support', members: ['zoe', 'stranger'], owners: ['ann'], status: { value: '1' } },
    { id: 't2', name: 'Design', members: ['ann', 'guest'], status: { value: '1' } },
    { id: 't3', name: 'Old', members: ['zoe'], status: { value: '2' } },
  ]);
});

// Entries that a level does not use are ignored: the team at the private level, the guest at the
// team level. "ann" gets in as an owner of t1, and "bot" stays out although it is listed.
test.each([
  { what: 'all members', level: 'all_members', expected: ['admin', 'ann', 'guest', 'new', 'zoe'] },
  {
    what: 'private',
    level: 'private_to_me',
    owners: ['zoe'],
    teams: [entry('t1')],
    expected: ['admin', 'zoe'],
  },
  {
    what: 'teams',
    level: 'teams',
    teams: [entry('t1')],
    members: [entry('guest')],
    expected: ['admin', 'ann', 'zoe'],
  },
  {
    what: 'advanced',
    teams: [entry('t9')],
    members: [entry('guest'), entry('bot')],
    expected: ['admin', 'guest'],
  },
])('access at the level $what', ({ expected, ...values }) => {
  expect(ids(filterMembersByPermissions(members, permissions(values)))).toEqual(expected);
});

test('in a solution that is not loaded only administrators have access', () => {
  // An unknown solution must yield permissions that list nobody. If it yielded none at all, the
  // whole list would come back, as the next line shows.
  expect(ids(filterSolutionMembers('unknown', members))).toEqual(['admin']);
  expect(filterMembersByPermissions(members)).toBe(members);
});

test('members reached through teams and by themselves count once', () => {
  const { teams } = stores.memberStore;
  const entries = [entry('t1'), entry('t2'), entry('t9')];
  // t1 reaches zoe, ann and a stranger, t2 reaches ann and guest, and t9 does not exist. Without
  // the stranger and the second ann, three remain.
  expect(getTeamMembersCount(entries, teams, members)).toBe(3);
  // Only "admin" is new here: "ann" was already reached through a team, and "stranger" is not
  // among the members.
  expect(
    getAdvancedMembersCount(entries, [entry('ann'), entry('admin'), entry('stranger')], teams, members),
  ).toBe(4);
});

test.each([
  { what: 'an unassigned guest cannot be mentioned', assigned: [], expected: ['admin', 'ann', 'zoe'] },
  { what: 'an assigned guest can', assigned: ['guest', 'new'], expected: ['admin', 'ann', 'guest', 'zoe'] },
  {
    what: 'who only sees assigned records can only be mentioned on those',
    assigned: ['guest'],
    own: { members: [entry('ann', 'assignee'), entry('zoe'), entry('guest', 'assignee_plus')] },
    expected: ['admin', 'guest', 'zoe'],
  },
  {
    what: 'an editor by team is no mere assignee',
    assigned: [],
    own: { members: [entry('ann', 'assignee')], teams: [entry('t2', 'editor')] },
    expected: ['admin', 'ann'],
  },
])('$what', ({ assigned, own, expected }) => {
  // Without permissions of its own, the application falls back to those of the solution, which
  // admit all members.
  const currentApplication: ApplicationModel = {
    ...defaultApplication,
    structure: [{ slug: 'assignee', field_type: 'userfield' } as FieldModel],
    permissions: own && permissions(own),
  };
  const found = getMentionMembers({
    currentApplication,
    currentRecord: { id: 'r1', application_id: 'a1', assignee: assigned },
    solutionPermissions: permissions({ level: 'all_members' }),
  });
  // "new" is assigned in one case but still missing, since mentions require the active status. In
  // the last case "guest" has access through t2, yet is a guest without an assignment.
  expect(ids(found)).toEqual(expected);
});

test.each([
  { level: 'all_members', search: '', expected: ['t2', 't1'] },
  { level: 'teams', search: '', expected: ['t1'] },
  { level: 'all_members', search: 'DES', expected: ['t2'] },
  { level: 'private_to_me', search: '', expected: [] },
])('teams offered at the level $level for "$search"', ({ level, search, expected }) => {
  // t1 and t3 are listed at all levels. The level for all members ignores the list and so offers
  // t2 as well, while t3 is left out for its status.
  stores.solutionListStore.setSolutions([
    { ...defaultSolution, id: 's1', permissions: permissions({ level, teams: [entry('t1'), entry('t3')] }) },
  ]);
  expect(ids(filterSolutionTeams({ solutionId: 's1', search }))).toEqual(expected);
});

test('members without a first name are ordered by their address', () => {
  // Each sort gets a fresh array, so the second cannot profit from the first. "m" is placed by its
  // address between "adam" and "Zed", which also requires that case is ignored.
  const list = () => [
    member('z', { fullName: { first_name: 'Zed' } }),
    member('m', { fullName: {} }),
    member('a', { fullName: { first_name: 'adam' } }),
  ];
  expect(ids(sortMembersDefault(list()))).toEqual(['a', 'm', 'z']);
  expect(ids(sortMembers(list()))).toEqual(['a', 'm', 'z']);
});
