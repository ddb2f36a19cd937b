/** What a notification's target is. */
export const TargetType = {
  solution: 'solution',
  record: 'record',
  comment: 'comment',
  automation: 'automation',
  api: 'api',
} as const;
export type TargetType = (typeof TargetType)[keyof typeof TargetType];

/** What has happened in a comment that a notification tells of. */
export const ParamsType = {
  mention: 'MENTION',
  resolved: 'RESOLVED',
  assigned: 'ASSIGNED',
  unresolved: 'UNRESOLVED',
} as const;
export type ParamsType = (typeof ParamsType)[keyof typeof ParamsType];

/** The access that a permission notification names. */
export const ParamsAccess = {
  full_access: 'full_access',
  editor: 'editor',
  contributor: 'contributor',
  viewer: 'viewer',
  owner: 'owner',
} as const;
export type ParamsAccess = (typeof ParamsAccess)[keyof typeof ParamsAccess];
