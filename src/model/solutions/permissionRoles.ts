/*
 * Maps access levels to the translation keys of their texts, then derives from that map the list
 * of levels that can be given out. The owner stays in the map so that a lookup finds it, but its
 * texts are empty and the list leaves it out. `assignee_plus` has no entry, so a lookup can return
 * undefined.
 */
import { PermissionAccess } from './PermissionAccess';

export interface PermissionRole {
  type: PermissionAccess;
  /** Translation keys. */
  title: string;
  description: string;
}

const titles = 'solution-edit.permissions.levels';
const descriptions = 'solution-edit.permissions.description';

/**
 * The key is separate from the type because it can be spelled differently: `full_access` with the
 * key `full-access` gets the title `solution-edit.permissions.levels.full-access`.
 */
function makeRole(type: PermissionAccess, key: string): PermissionRole {
  return { type, title: `${titles}.${key}`, description: `${descriptions}.${key}` };
}

/** The access levels of a solution. */
export const permissionRoles: Partial<Record<PermissionAccess, PermissionRole>> = {
  full_access: makeRole(PermissionAccess.full_access, 'full-access'),
  editor: makeRole(PermissionAccess.editor, 'editor'),
  contributor: makeRole(PermissionAccess.contributor, 'contributor'),
  viewer: makeRole(PermissionAccess.viewer, 'viewer'),
  assignee: makeRole(PermissionAccess.assignee, 'assignee'),
  commenter: makeRole(PermissionAccess.commenter, 'commenter'),
  owner: { type: PermissionAccess.owner, title: '', description: '' },
};

/** The access levels that can be given to a member or a team. */
export const PERMISSION_ROLES: readonly PermissionRole[] = Object.values(permissionRoles).filter(
  (role) => role.type !== PermissionAccess.owner,
);
