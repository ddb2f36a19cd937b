/**
 * The values of `level` in `PermissionsModel`; blank solutions and applications start with
 * `Teams`.
 */
export const PermissionsLevel = {
  AllMembers: 'all_members',
  Teams: 'teams',
  Advanced: 'advanced',
  PrivateToMe: 'private_to_me',
} as const;

export type PermissionsLevel = (typeof PermissionsLevel)[keyof typeof PermissionsLevel];
