import type { MemberModel } from './MemberModel';

type NamedMember = Pick<MemberModel, 'fullName' | 'email'>;

/** First and last name. An empty string for members without a name, and for somebody who is no longer a member. */
export function getFullName(member: Pick<MemberModel, 'fullName'> | undefined): string {
  return [member?.fullName?.first_name, member?.fullName?.last_name].filter(Boolean).join(' ');
}

/** Invited members have no name until they first sign in. */
export function hasName(member: NamedMember): boolean {
  return getFullName(member) !== '';
}

/** The full name; the e-mail address of a member without a name. */
export function getShownName(member: NamedMember | undefined): string {
  return getFullName(member).trim() || (member?.email?.[0] ?? '');
}
