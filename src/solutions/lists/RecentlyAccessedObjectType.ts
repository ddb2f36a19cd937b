export const RecentlyAccessedObjectType = {
  Record: 'record',
  Report: 'report',
  Page: 'page',
  Solution: 'solution',
} as const;
export type RecentlyAccessedObjectType =
  (typeof RecentlyAccessedObjectType)[keyof typeof RecentlyAccessedObjectType];
