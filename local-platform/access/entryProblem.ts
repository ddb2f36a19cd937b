import type { PlatformData } from '../data/PlatformData.ts';
import type { Account, User } from '../data/types.ts';
import { memberOf } from '../members/memberOf.ts';

/** Why a user cannot enter a workspace, as the app expects to read it; undefined if they can. */
export function entryProblem(data: PlatformData, account: Account | undefined, user: User): unknown {
  if (account?.is_ip_restricted) return 'ip_restriction';
  if (account?.requires_two_factor && !user.requires_code) return 'Mfa required to access this account';
  const isOpen = account && (account.is_template || memberOf(data, account, user));
  return isOpen ? undefined : { detail: 'You are not a member of this workspace.' };
}
