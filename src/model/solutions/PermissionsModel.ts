import type { PermissionAccess } from './PermissionAccess';
import type { PermissionsLevel } from './PermissionsLevel';

export interface PermissionEntryModel {
  /** A member's or a team's id. */
  entity: string;
  access: PermissionAccess;
}

export interface PermissionsModel {
  level: PermissionsLevel;
  members: PermissionEntryModel[];
  teams: PermissionEntryModel[];
  /** The ids of the solution's managers. */
  owners: string[];
  /** Whose a private solution is. */
  private_to?: string;
}
