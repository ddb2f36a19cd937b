import type { PlatformData } from '../data/PlatformData.ts';
import type { Account, Member, User } from '../data/types.ts';

export function membersOf(data: PlatformData, account: Account) {
  return data.records.group(account.members_application) as Member[];
}

/** The user's member in a workspace, unless it was deactivated or deleted. */
export function memberOf(data: PlatformData, account: Account, user: User) {
  return membersOf(data, account).find(
    (member) => member.user === user.id && member.status.value === '1' && !member.deleted_date.date,
  );
}
