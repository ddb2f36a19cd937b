/**
 * Keys and values are equal, so either one finds its entry in `permissionRoles`; `assignee_plus`
 * has none there.
 */
export const PermissionAccess = {
  owner: 'owner',
  full_access: 'full_access',
  editor: 'editor',
  contributor: 'contributor',
  commenter: 'commenter',
  viewer: 'viewer',
  assignee: 'assignee',
  assignee_plus: 'assignee_plus',
} as const;

export type PermissionAccess = (typeof PermissionAccess)[keyof typeof PermissionAccess];
