/*
 * Answers questions about a member's role and membership, and filters and sorts lists of members.
 * Roles are converted with `Number` before they are compared, so 5 and '5' are both guests. The
 * exported filters return a new array, whereas the sorts reorder the one they are given.
 */
import type { MemberModel } from './MemberModel';
import { MemberRole } from './MemberRole';
import { MemberStatuses } from './MemberStatuses';

/**
 * A missing role matches none of the checks: null becomes 0 and undefined becomes NaN, while the
 * roles start at 1.
 */
type Role = number | string | null | undefined;

export function checkIsAdmin(role: Role): boolean {
  return Number(role) === MemberRole.accountAdministrator;
}

export function checkIsSystemMember(role: Role): boolean {
  return Number(role) === MemberRole.system;
}

export function checkIsGuest(role: Role): boolean {
  return Number(role) === MemberRole.guest;
}

/**
 * Looks only at the deletion date, so a missing member counts as active; `hasLeft` considers the
 * status too.
 */
export function checkIsActive(member?: Pick<MemberModel, 'deleted_date'> | null): boolean {
  return !member?.deleted_date?.date;
}

/** Whether somebody was a member of the workspace, and is not any more. */
export function hasLeft(member?: Pick<MemberModel, 'deleted_date' | 'status'> | null): boolean {
  const { inactive, deleted } = MemberStatuses;
  return !checkIsActive(member) || [inactive, deleted].some((status) => status === member?.status?.value);
}

/**
 * The roles listed are the ones removed. Members without a role stay.
 */
function filterMembersByRoles<Member extends { role?: Role }>(members: Member[], roles?: number[]): Member[] {
  return roles ? members.filter(({ role }) => !roles.includes(Number(role))) : members;
}

export function filterSystemRole<Member extends { role?: Role }>(members: Member[]): Member[] {
  return filterMembersByRoles(members, [MemberRole.system]);
}

export function filterSystemAndGuestRole<Member extends { role?: Role }>(members: Member[]): Member[] {
  return filterMembersByRoles(members, [MemberRole.system, MemberRole.guest]);
}

type NamedMember = Pick<MemberModel, 'email' | 'fullName'>;

/**
 * Created once, since sorting calls it for each comparison.
 */
const collator = new Intl.Collator();

/** Sorts in place: by first name when both members have one, else by e-mail address. */
export function sortMembers<Member extends NamedMember>(members: Member[]): Member[] {
  return members.sort((a, b) => {
    const [nameA, nameB] = [a.fullName?.first_name, b.fullName?.first_name];
    return nameA && nameB
      ? collator.compare(nameA, nameB)
      : collator.compare(a.email?.[0] ?? '', b.email?.[0] ?? '');
  });
}

/** Sorts in place by first name, or by e-mail address for members without one, ignoring case. */
export function sortMembersDefault<Member extends NamedMember>(members: Member[]): Member[] {
  // `||` also skips an empty first name. Members with neither name nor address get '' and come
  // first.
  const keyOf = ({ fullName, email }: Member) => (fullName?.first_name || email?.[0] || '').toLowerCase();
  return members.sort((a, b) => {
    // Compares character codes, not by language as `sortMembers` does: 'émile' comes after 'zoe'.
    const [keyA, keyB] = [keyOf(a), keyOf(b)];
    return keyA === keyB ? 0 : keyA < keyB ? -1 : 1;
  });
}
