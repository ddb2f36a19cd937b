import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { hasName } from '@/model/people/getShownName';
import {
  checkIsActive,
  checkIsAdmin,
  checkIsGuest,
  checkIsSystemMember,
  sortMembers,
  sortMembersDefault,
} from '@/model/people/memberChecks';
import type { MemberModel } from '@/model/people/MemberModel';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import type { TeamModel } from '@/model/people/TeamModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { PermissionAccess } from '@/model/solutions/PermissionAccess';
import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';
import type { PermissionEntryModel, PermissionsModel } from '@/model/solutions/PermissionsModel';
import { createMatcher } from '@/utils/search';
import { sortBy } from '@/utils/sortBy';
import { getStores } from './getStores';

const editingAccesses: readonly PermissionAccess[] = [
  PermissionAccess.owner,
  PermissionAccess.full_access,
  PermissionAccess.editor,
  PermissionAccess.contributor,
];
const assigneeAccesses: readonly PermissionAccess[] = [
  PermissionAccess.assignee,
  PermissionAccess.assignee_plus,
];

/** The ids of the members and owners of the teams in these entries. */
function getTeamMemberIds(entries: PermissionEntryModel[] | undefined, teams: TeamModel[]): Set<string> {
  const teamIds = new Set(entries?.map(({ entity }) => entity));
  return new Set(
    teams
      .filter(({ id }) => teamIds.has(id))
      .flatMap(({ owners = [], members = [] }) => [...owners, ...members]),
  );
}

/** The ids of the given members who are listed in the entries, in the order of the entries. */
export function getMembersWithPermission(members: MemberModel[], entries: PermissionEntryModel[]): string[] {
  const ids = new Set(members.map(({ id }) => id));
  return entries.map(({ entity }) => entity).filter((entity) => ids.has(entity));
}

/** The number of members who have access through a team. */
export function getTeamMembersCount(
  teamEntries: PermissionEntryModel[],
  teams: TeamModel[],
  members: MemberModel[],
): number {
  return getAdvancedMembersCount(teamEntries, [], teams, members);
}

/** The number of members who have access, directly or through a team. */
export function getAdvancedMembersCount(
  teamEntries: PermissionEntryModel[],
  memberEntries: PermissionEntryModel[],
  teams: TeamModel[],
  members: MemberModel[],
): number {
  const reached = getTeamMemberIds(teamEntries, teams);
  const listed = new Set(getMembersWithPermission(members, memberEntries));
  return members.filter(({ id }) => reached.has(id) || listed.has(id)).length;
}

/** The ids of members with access, apart from administrators, who always have access. */
export function getPermittedIds(permissions: PermissionsModel, teams: TeamModel[]): Set<string> {
  const { level } = permissions;
  const isAdvanced = level === PermissionsLevel.Advanced;
  return new Set([
    ...(permissions.owners ?? []),
    ...(isAdvanced ? (permissions.members ?? []).map(({ entity }) => entity) : []),
    ...(isAdvanced || level === PermissionsLevel.Teams ? getTeamMemberIds(permissions.teams, teams) : []),
  ]);
}

/** Creates a check whether a member has access. Without permissions, everybody has. */
function makeAccessCheck(
  permissions: PermissionsModel | null | undefined,
  teams: TeamModel[],
): (member: MemberModel) => boolean {
  if (!permissions || permissions.level === PermissionsLevel.AllMembers) return () => true;
  const permittedIds = getPermittedIds(permissions, teams);
  return ({ id, role }) => checkIsAdmin(role) || permittedIds.has(id);
}

/** The members who can be chosen in a solution: those with access, sorted, also when they have no name yet. */
export function getSelectableMembers(
  members: readonly MemberModel[],
  teams: TeamModel[],
  permissions: PermissionsModel | undefined,
): MemberModel[] {
  const hasAccess = makeAccessCheck(permissions, teams);
  return sortMembersDefault(
    members.filter(
      (member) => hasAccess(member) && !checkIsSystemMember(member.role) && checkIsActive(member),
    ),
  );
}

/** The members with access, sorted; without system accounts, inactive members and those without a name. */
export function filterMembersByPermissions(members: MemberModel[], permissions?: PermissionsModel | null) {
  if (!permissions) return members;
  const hasAccess = makeAccessCheck(permissions, getStores().memberStore.teams);
  return sortMembers(
    members.filter(
      (member) =>
        hasAccess(member) &&
        hasName(member) &&
        !checkIsSystemMember(member.role) &&
        member.deleted_date?.date === null &&
        member.status?.value !== MemberStatuses.inactive &&
        member.status?.value !== MemberStatuses.deleted,
    ),
  );
}

export function filterSolutionMembers(solutionId: string, members: MemberModel[]): MemberModel[] {
  return filterMembersByPermissions(
    members,
    getStores().solutionListStore.currentSolution(solutionId).permissions,
  );
}

/** An application has its own permissions only at the advanced level; owners are always those of the solution. */
export function getEffectivePermissions(
  application: ApplicationModel | undefined,
  solutionPermissions: PermissionsModel | undefined,
): PermissionsModel | undefined {
  return application?.permissions?.level === PermissionsLevel.Advanced
    ? { ...application.permissions, owners: solutionPermissions?.owners ?? [] }
    : solutionPermissions;
}

/** The access levels given to a member and their teams; none where the role alone decides. */
export function getAccessLevels(
  { id, role }: Pick<MemberModel, 'id' | 'role'>,
  permissions: PermissionsModel | undefined,
  teams: TeamModel[],
): PermissionAccess[] {
  const hasLevel = permissions?.level === PermissionsLevel.Advanced && !permissions.owners?.includes(id);
  if (!hasLevel || checkIsAdmin(role)) return [];
  const own = permissions.members?.filter(({ entity }) => entity === id) ?? [];
  const shared = permissions.teams?.filter((entry) => getTeamMemberIds([entry], teams).has(id)) ?? [];
  return [...own, ...shared].map(({ access }) => access);
}

/** Whether the record, or an item of its checklists, is assigned to the member. */
function isAssignedTo(
  memberId: string,
  record: Partial<RecordModel>,
  structure: readonly FieldModel[],
): boolean {
  return structure.some(({ field_type: type, params, slug }) => {
    if (type === FieldType.userfield && !params.system) return [record[slug]].flat().includes(memberId);
    if (type !== FieldType.checklistfield) return false;
    const checklist = record[slug] as { items?: ({ assignee?: string | null } | null)[] } | null;
    return [checklist?.items].flat().some((item) => item?.assignee === memberId);
  });
}

/**
 * What a member's access levels allow to do with records, where members and teams have levels of their own. A member
 * without one is not restricted: the role decides.
 *
 * @param record the one to change: editors change only what they have created, contributors and assignees what is
 *   assigned to them
 */
export function getRecordAccess(
  { id, role }: Pick<MemberModel, 'id' | 'role'>,
  application: ApplicationModel | undefined,
  solutionPermissions: PermissionsModel | undefined,
  teams: TeamModel[],
  record?: Partial<RecordModel>,
): { canAddRecord: boolean; canEditRecord: boolean } {
  const permissions = getEffectivePermissions(application, solutionPermissions);
  const accesses = getAccessLevels({ id, role }, permissions, teams);
  const mayChange = (access: PermissionAccess) => {
    // Of a record that is not loaded yet, only the id and perhaps the title are known.
    if (record?.first_created) {
      if (access === PermissionAccess.editor) return record.first_created.by === id;
      // With another level, assignees also see records that are not assigned to them.
      if (access === PermissionAccess.contributor || assigneeAccesses.includes(access))
        return isAssignedTo(id, record, application?.structure ?? []);
    }
    return editingAccesses.includes(access) || assigneeAccesses.includes(access);
  };
  return {
    canAddRecord: accesses.length === 0 || accesses.some((access) => editingAccesses.includes(access)),
    canEditRecord: accesses.length === 0 || accesses.some(mayChange),
  };
}

/** Creates a check whether a member may only see records assigned to them. */
function makeAssigneeOnlyCheck(permissions: PermissionsModel | undefined): (member: MemberModel) => boolean {
  if (permissions?.level !== PermissionsLevel.Advanced) return () => false;
  const { teams } = getStores().memberStore;
  const idsWith = (accesses: readonly PermissionAccess[]) => {
    const isGranted = ({ access }: PermissionEntryModel) => accesses.includes(access);
    return new Set([
      ...(permissions.members ?? []).filter(isGranted).map(({ entity }) => entity),
      ...getTeamMemberIds((permissions.teams ?? []).filter(isGranted), teams),
    ]);
  };
  const editors = idsWith(editingAccesses);
  const assignees = idsWith(assigneeAccesses);
  return ({ id, role }) =>
    assignees.has(id) && !editors.has(id) && !checkIsAdmin(role) && !permissions.owners?.includes(id);
}

/** The members who can be mentioned in a record. */
export function getMentionMembers({
  currentRecord,
  currentApplication,
  solutionPermissions,
}: {
  currentRecord?: RecordModel | null;
  currentApplication?: ApplicationModel;
  solutionPermissions?: PermissionsModel;
}): MemberModel[] {
  const permissions = getEffectivePermissions(currentApplication, solutionPermissions);
  const isAssigneeOnly = makeAssigneeOnlyCheck(permissions);
  const assignedIds = new Set(
    (currentApplication?.structure ?? [])
      .filter((field) => field.field_type === FieldType.userfield)
      .flatMap(({ slug }) => currentRecord?.[slug] ?? []),
  );
  return filterMembersByPermissions(getStores().memberStore.activeAndInvitedMembers, permissions).filter(
    (member) =>
      member.status?.value === MemberStatuses.active &&
      (assignedIds.has(member.id) || (!checkIsGuest(member.role) && !isAssigneeOnly(member))),
  );
}

/** The teams that can be mentioned or selected in a solution, sorted by name. */
export function filterSolutionTeams({
  solutionId,
  currentApplication,
  search,
}: {
  solutionId: string;
  currentApplication?: ApplicationModel;
  search: string;
}): TeamModel[] {
  const { memberStore, solutionListStore } = getStores();
  const permissions = getEffectivePermissions(
    currentApplication,
    solutionListStore.currentSolution(solutionId).permissions,
  );
  if (permissions?.level === PermissionsLevel.PrivateToMe) return [];
  const matches = createMatcher(search);
  const isForAll = permissions?.level === PermissionsLevel.AllMembers;
  const listedIds = new Set(permissions?.teams?.map(({ entity }) => entity));
  const found = memberStore.teams.filter(
    ({ id, name, status }) =>
      status?.value !== MemberStatuses.inactive && (isForAll || listedIds.has(id)) && matches(name),
  );
  return sortBy(found, ({ name }) => name?.toLowerCase());
}
