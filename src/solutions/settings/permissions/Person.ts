import type { MemberModel } from '@/model/people/MemberModel';
import type { TeamModel } from '@/model/people/TeamModel';

/** The properties that members and teams have in common. */
export type Person = Pick<MemberModel, 'id' | 'fullName' | 'email' | 'profileImage'>;

export function teamAsPerson({ id, name }: TeamModel): Person {
  return { id, fullName: { first_name: name } };
}
