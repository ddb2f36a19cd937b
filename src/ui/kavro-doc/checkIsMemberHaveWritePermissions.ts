import { PermissionAccess } from '@/model/solutions/PermissionAccess';
import { PermissionsLevel } from '@/model/solutions/PermissionsLevel';
import type { PermissionsModel } from '@/model/solutions/PermissionsModel';

interface Options {
  memberID: string;
  solutionPermissions?: PermissionsModel | null;
  applicationPermissions?: PermissionsModel | null;
  canEditRecord: boolean;
}

const readingAccesses: readonly unknown[] = [PermissionAccess.viewer, PermissionAccess.commenter];

/** Whether the member may edit documents. Members without an entry may. */
export function checkIsMemberHaveWritePermissions({
  memberID,
  solutionPermissions,
  applicationPermissions,
  canEditRecord,
}: Options): boolean {
  if (!canEditRecord) return false;
  const isAdvanced = applicationPermissions?.level === PermissionsLevel.Advanced;
  const permissions = isAdvanced ? applicationPermissions : solutionPermissions;
  const level = permissions?.level;
  if (!isAdvanced && (level === PermissionsLevel.AllMembers || level === PermissionsLevel.Teams)) return true;
  const entry = permissions?.members?.find(({ entity }) => entity === memberID);
  return !readingAccesses.includes(entry?.access);
}
