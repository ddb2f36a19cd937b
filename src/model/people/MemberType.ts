/**
 * Kinds of member as numbers; a profile's `type` may also be a string.
 */
export const MemberType = {
  empty: 0,
  employee: 1,
  contractor: 2,
  consultant: 3,
  client: 4,
  vendor: 5,
  other: 6,
} as const;

export type MemberType = (typeof MemberType)[keyof typeof MemberType];
