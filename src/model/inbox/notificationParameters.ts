/** The type of object that a notification is about. */
export const TargetType = {
  solution: 'solution',
  record: 'record',
  comment: 'comment',
  automation: 'automation',
  api: 'api',
} as const;
export type TargetType = (typeof TargetType)[keyof typeof TargetType];

/** The kind of comment event. */
export const ParamsType = {
  mention: 'MENTION',
  resolved: 'RESOLVED',
  assigned: 'ASSIGNED',
  unresolved: 'UNRESOLVED',
} as const;
export type ParamsType = (typeof ParamsType)[keyof typeof ParamsType];

/** The access level in a notification about permissions. */
export const ParamsAccess = {
  full_access: 'full_access',
  editor: 'editor',
  contributor: 'contributor',
  viewer: 'viewer',
  owner: 'owner',
} as const;
export type ParamsAccess = (typeof ParamsAccess)[keyof typeof ParamsAccess];
