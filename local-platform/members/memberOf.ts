import type { PlatformData } from '../data/PlatformData.ts';
import type { Account, Member, User } from '../data/types.ts';

export function membersOf(data: PlatformData, account: Account) {
  return data.records.group(account.members_application) as Member[];
}

/** False for a member who was invited, deactivated or deleted. Administrators can also empty the status. */
export function isActive({ status, deleted_date }: Member) {
  return status?.value === '1' && !deleted_date.date;
}

/** The user's member in a workspace, as long as it is active. */
export function memberOf(data: PlatformData, account: Account, user: User) {
  return membersOf(data, account).find((member) => member.user === user.id && isActive(member));
}
