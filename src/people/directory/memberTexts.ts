import { getFullName, getShownName } from '@/model/people/getShownName';
import type { MemberModel } from '@/model/people/MemberModel';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import { createMatcher } from '@/utils/search';
import { sortBy } from '@/utils/sortBy';

export const isInvited = ({ status }: MemberModel) => status?.value === MemberStatuses.invited;

/** The first line of a row: the e-mail address of members without a name, as invited ones are. */
export function getMemberFullName(member: MemberModel): string {
  return isInvited(member) ? (member.email?.[0] ?? '') : getShownName(member);
}

/** Finds members by name or e-mail address. */
export function membersFilter(members: MemberModel[], text: string): MemberModel[] {
  const matches = createMatcher(text);
  return members.filter((member) => matches(getFullName(member), member.email?.[0]));
}

/** By name, or by e-mail address for members without one. */
export function alphabeticalSort(members: MemberModel[]): MemberModel[] {
  return sortBy(members, ({ fullName, email }) =>
    (`${fullName?.first_name ?? ''}${fullName?.last_name ?? ''}` || email?.[0] || '').toLowerCase(),
  );
}
