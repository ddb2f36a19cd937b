import { checkIsActive, checkIsAdmin, checkIsSystemMember, sortMembersDefault } from '@/model/memberChecks';
import { convertMemberRecordToMemberResponse, filterMemberByFieldSettings } from '@/model/memberFieldFilter';
import type { FieldModel } from '@/model/FieldModel';
import type { MemberModel } from '@/model/MemberModel';
import type { PermissionsModel } from '@/model/PermissionsModel';
import { PermissionsLevel } from '@/model/PermissionsLevel';
import type { TeamModel } from '@/model/TeamModel';
import { getPermittedIds } from '@/stores/memberPermissions';

/** Who may be assigned in a member field: members with access to the solution whom the field's filter lets through. */
export function getAssignableMembers(
  field: FieldModel,
  members: readonly MemberModel[],
  teams: TeamModel[],
  permissions: PermissionsModel | undefined,
): MemberModel[] {
  const permittedIds = permissions && getPermittedIds(permissions, teams);
  const isForAll = !permissions || permissions.level === PermissionsLevel.AllMembers;
  const { include_filter: hasFilter, field_filter: filter } = field.params;
  const isFiltered = hasFilter && filter && filter.fields.length > 0;

  return sortMembersDefault(
    members.filter(
      (member) =>
        (isForAll || checkIsAdmin(member.role) || permittedIds?.has(member.id)) &&
        !checkIsSystemMember(member.role) &&
        checkIsActive(member) &&
        (!isFiltered ||
          filterMemberByFieldSettings(field, member, convertMemberRecordToMemberResponse(member), teams)),
    ),
  );
}
