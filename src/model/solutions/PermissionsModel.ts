import type { PermissionAccess } from './PermissionAccess';
import type { PermissionsLevel } from './PermissionsLevel';

export interface PermissionEntryModel {
  /** The id of a member or a team. */
  entity: string;
  access: PermissionAccess;
}

export interface PermissionsModel {
  level: PermissionsLevel;
  members: PermissionEntryModel[];
  teams: PermissionEntryModel[];
  /** The ids of the solution's managers. */
  owners: string[];
  /** The id of the member who owns a private solution. */
  private_to?: string;
}
