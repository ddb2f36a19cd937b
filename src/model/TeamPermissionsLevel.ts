export const TeamPermissionsLevel = {
  fullAccess: 'full_access',
  editor: 'editor',
  viewer: 'viewer',
  contributor: 'contributor',
} as const;

export type TeamPermissionsLevel = (typeof TeamPermissionsLevel)[keyof typeof TeamPermissionsLevel];
