/*
 * Turns the numeric role or type of a member into a translation key, which the caller still has to
 * translate. A number that is not in the tables gives an empty string.
 */
import { MemberRole } from '@/model/people/MemberRole';
import { MemberType } from '@/model/people/MemberType';

const roleKeys: { [role: number]: string | undefined } = {
  [MemberRole.accountAdministrator]: 'account-admin',
  [MemberRole.solutionManager]: 'solution-manager',
  [MemberRole.generalAccess]: 'general-access',
  [MemberRole.guest]: 'guest',
};

const typeKeys: { [type: number]: string | undefined } = {
  [MemberType.employee]: 'employee',
  [MemberType.contractor]: 'contractor',
  [MemberType.consultant]: 'consultant',
  [MemberType.client]: 'client',
  [MemberType.vendor]: 'vendor',
  [MemberType.other]: 'other',
};

/**
 * The group keeps roles and types apart: the guest role becomes
 * `user-profile.account-info.roles.guest`.
 */
const getKey = (group: string, name: string | undefined) =>
  name ? `user-profile.account-info.${group}.${name}` : '';

/** The translation key of a role; empty for the system's own. */
export const getRole = (role: number) => getKey('roles', roleKeys[role]);

/** The translation key of a member type. */
export const getType = (type: number) => getKey('types', typeKeys[type]);
