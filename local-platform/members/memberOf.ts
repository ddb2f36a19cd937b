import type { PlatformData } from '../data/PlatformData.ts';
import type { Account, Member, User } from '../data/types.ts';

export function membersOf(data: PlatformData, account: Account) {
  return data.records.group(account.members_application) as Member[];
}

/** The member that a user is in a workspace, unless deactivated or deleted there. */
export function memberOf(data: PlatformData, account: Account, user: User) {
  return membersOf(data, account).find(
    (member) => member.user === user.id && member.status.value === '1' && !member.deleted_date.date,
  );
}
