import type { FieldModel } from '@/model/fields/FieldModel';
import {
  checkIsActive,
  checkIsAdmin,
  checkIsSystemMember,
  sortMembersDefault,
} from '@/model/people/memberChecks';
import type { MemberModel } from '@/model/people/MemberModel';
import type { TeamModel } from '@/model/people/TeamModel';
import { isOfferedByField } from '@/model/reports/memberFieldFilter';
import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';
import type { PermissionsModel } from '@/model/solutions/PermissionsModel';
import { getPermittedIds } from '@/stores/memberPermissions';

/**
 * The members who can be assigned in a member field: those with access to the solution who match the field's
 * filter.
 */
export function getAssignableMembers(
  field: FieldModel,
  members: readonly MemberModel[],
  teams: TeamModel[],
  permissions: PermissionsModel | undefined,
): MemberModel[] {
  const permittedIds = permissions && getPermittedIds(permissions, teams);
  const isForAll = !permissions || permissions.level === PermissionsLevel.AllMembers;

  return sortMembersDefault(
    members.filter(
      (member) =>
        (isForAll || checkIsAdmin(member.role) || permittedIds?.has(member.id)) &&
        !checkIsSystemMember(member.role) &&
        checkIsActive(member) &&
        isOfferedByField(field, member, teams),
    ),
  );
}
