import type { MemberModel } from '@/model/people/MemberModel';
import type { TeamModel } from '@/model/people/TeamModel';

/** The properties that members and teams have in common. */
export type Person = Pick<MemberModel, 'id' | 'fullName' | 'email' | 'profileImage'>;

export function teamAsPerson({ id, name }: TeamModel): Person {
  return { id, fullName: { first_name: name } };
}

/** Invited members have no name until they first sign in. */
export function hasName({ fullName }: Person): boolean {
  return Boolean(fullName?.first_name || fullName?.last_name);
}

export function getShownName(person: Person): string {
  const { first_name: firstName = '', last_name: lastName = '' } = person.fullName ?? {};
  return hasName(person) ? `${firstName} ${lastName}`.trim() : (person.email?.[0] ?? '');
}
