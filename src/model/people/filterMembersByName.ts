import { createMatcher } from '@/utils/search';
import { getShownName } from './getShownName';
import type { MemberModel } from './MemberModel';

/** Finds members by the name that their row shows. */
export function filterMembersByName<Member extends Pick<MemberModel, 'email' | 'fullName'>>(
  members: Member[],
  text: string,
): Member[] {
  const matches = createMatcher(text);
  return members.filter((member) => matches(getShownName(member)));
}
