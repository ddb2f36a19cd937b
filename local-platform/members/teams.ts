import type { PlatformData } from '../data/PlatformData.ts';
import type { Member } from '../data/types.ts';
import { idList } from '../records/values.ts';
import type { Actor } from '../server/Actor.ts';

/** Whether a member belongs to a team or owns it. */
export function isInTeam(data: PlatformData, team: string, member: Member) {
  const held = data.records.get(team);
  if (!held || held.deleted_date.date) return false;
  return [held.members, held.owners].some((ids) => idList(ids).includes(member.id));
}

/** Updates the `teams` of members after a team has changed. */
export function followTeam(
  { data, account }: Pick<Actor, 'data' | 'account'>,
  team: { id: string; members?: unknown },
  before: unknown = [],
) {
  const [old, current] = [idList(before), idList(team.members)];
  for (const id of new Set([...old, ...current])) {
    const member = data.records.get(id) as Member | undefined;
    if (member?.application_id !== account.members_application) continue;
    const others = idList(member.teams).filter((held) => held !== team.id);
    data.records.update(id, { teams: current.includes(id) ? [...others, team.id] : others });
  }
}
