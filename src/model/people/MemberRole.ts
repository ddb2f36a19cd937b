/** A member's role in the workspace. The server sends it as a number or a numeric string. */
export const MemberRole = {
  accountAdministrator: 1,
  solutionManager: 2,
  generalAccess: 3,
  system: 4,
  guest: 5,
} as const;

export type MemberRole = (typeof MemberRole)[keyof typeof MemberRole];
