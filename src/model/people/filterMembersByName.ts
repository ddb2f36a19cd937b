import type { MemberModel } from './MemberModel';

/** Finds members by first or last name; members without a name by their e-mail address. */
export function filterMembersByName<Member extends Pick<MemberModel, 'email' | 'fullName'>>(
  members: Member[],
  text: string,
): Member[] {
  const query = text.toLowerCase();
  return members.filter(({ email, fullName }) => {
    const { first_name: firstName = '', last_name: lastName = '' } = fullName ?? {};
    if (firstName || lastName)
      return [firstName, lastName].some((name) => name?.toLowerCase().includes(query));
    return email?.[0]?.toLowerCase().includes(query) ?? false;
  });
}
