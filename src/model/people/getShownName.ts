import type { MemberModel } from './MemberModel';

type NamedMember = Pick<MemberModel, 'fullName' | 'email'>;

/** Invited members have no name until they first sign in. */
export function hasName({ fullName }: NamedMember): boolean {
  return Boolean(fullName?.first_name || fullName?.last_name);
}

/** The full name; the e-mail address of a member without a name. */
export function getShownName(member: NamedMember): string {
  const { first_name: firstName = '', last_name: lastName = '' } = member.fullName ?? {};
  return hasName(member) ? `${firstName} ${lastName}`.trim() : (member.email?.[0] ?? '');
}
