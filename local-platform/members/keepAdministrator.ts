import type { Member, RecordData } from '../data/types.ts';
import type { Actor } from '../server/Actor.ts';
import { invalid } from '../server/HttpError.ts';
import { isActive, membersOf } from './memberOf.ts';

const [ADMINISTRATOR, SYSTEM] = [1, 4];

/** Refuses a change after which nobody could invite people or change roles, while others still work here. */
export function keepAdministrator({ data, account }: Actor, before: RecordData, next: RecordData) {
  const administers = (member: Member) => isActive(member) && Number(member.role) === ADMINISTRATOR;
  if (next.application_id !== account.members_application) return;
  if (!administers(before as Member) || administers(next as Member)) return;
  const others = membersOf(data, account).filter(
    (member) => member.id !== next.id && isActive(member) && Number(member.role) !== SYSTEM,
  );
  if (others.length > 0 && !others.some(administers))
    invalid('You are the only administrator. Make somebody else one first.');
}
