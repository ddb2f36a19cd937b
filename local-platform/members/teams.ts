import type { PlatformData } from '../data/PlatformData.ts';
import type { Member } from '../data/types.ts';

/** Whether a member belongs to a team or owns it. */
export function isInTeam(data: PlatformData, team: string, member: Member) {
  const held = data.records.get(team);
  if (!held || held.deleted_date.date) return false;
  return [held.members, held.owners].some((ids) => Array.isArray(ids) && ids.includes(member.id));
}
