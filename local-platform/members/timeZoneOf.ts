import type { PlatformData } from '../data/PlatformData.ts';
import type { Member } from '../data/types.ts';

/** The time zone in which a member sees days. */
export function timeZoneOf(data: PlatformData, { user }: Pick<Member, 'user'>) {
  return data.users.get(user)?.timezone ?? 'UTC';
}
