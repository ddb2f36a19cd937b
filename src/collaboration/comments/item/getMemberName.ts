import type { MemberModel } from '@/model/people/MemberModel';

/** First and last name; an empty string for someone who is no longer a member. */
export function getMemberName(member: MemberModel | undefined): string {
  return [member?.fullName?.first_name, member?.fullName?.last_name].filter(Boolean).join(' ');
}
