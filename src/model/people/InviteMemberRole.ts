import { lookUp } from '@/utils/lookUp';

/** The role granted by an invitation, as named in the invitation link. */
export const InviteMemberRole = {
  accountAdmin: 'ACCOUNT_ADMIN',
  solutionCreator: 'SOLUTION_OWNER',
  guest: 'GUEST',
} as const;

export type InviteMemberRole = (typeof InviteMemberRole)[keyof typeof InviteMemberRole];

const roles = 'user-profile.account-info.roles';

const accessKeys: Record<string, string> = {
  [InviteMemberRole.accountAdmin]: `${roles}.account-admin`,
  [InviteMemberRole.solutionCreator]: `${roles}.solution-manager`,
  [InviteMemberRole.guest]: `${roles}.guest`,
};

/** The translation key of an invitation's role; unknown roles are shown as general access. */
export function accessValue(role?: string | null): string {
  return lookUp(accessKeys, role) ?? `${roles}.general-access`;
}
