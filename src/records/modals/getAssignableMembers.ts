import type { FieldModel } from '@/model/fields/FieldModel';
import type { MemberModel } from '@/model/people/MemberModel';
import type { TeamModel } from '@/model/people/TeamModel';
import { isOfferedByField } from '@/model/reports/memberFieldFilter';
import type { PermissionsModel } from '@/model/solutions/PermissionsModel';
import { getSelectableMembers } from '@/stores/memberPermissions';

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
  return getSelectableMembers(members, teams, permissions).filter((member) =>
    isOfferedByField(field, member, teams),
  );
}
