import type { MemberModel } from '@/model/people/MemberModel';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import { createMatcher } from '@/utils/search';
import { sortBy } from '@/utils/sortBy';

export const isInvited = ({ status }: MemberModel) => status?.value === MemberStatuses.invited;

function joinNames({ fullName }: MemberModel, separator: string): string {
  return [fullName?.first_name, fullName?.last_name].filter(Boolean).join(separator);
}

/** The first line of a row: the e-mail address of members without a name, as invited ones are. */
export function getMemberFullName(member: MemberModel): string {
  return (!isInvited(member) && joinNames(member, ' ')) || (member.email?.[0] ?? '');
}

/** Finds members by name or e-mail address. */
export function membersFilter(members: MemberModel[], text: string): MemberModel[] {
  const matches = createMatcher(text);
  return members.filter((member) => matches(joinNames(member, ' '), member.email?.[0]));
}

/** By name, or by e-mail address for members without one. */
export function alphabeticalSort(members: MemberModel[]): MemberModel[] {
  return sortBy(members, (member) => (joinNames(member, '') || member.email?.[0] || '').toLowerCase());
}
