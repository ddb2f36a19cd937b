/*
 * Defines the roles and member types that can be chosen for an invitation, holding translation
 * keys rather than translated texts. The picker selects one set by its kind and translates the
 * keys when it renders.
 */
import { MemberRole } from '@/model/people/MemberRole';
import { MemberType } from '@/model/people/MemberType';

const info = 'user-profile.account-info';

interface MemberParamOption {
  /** A translation key, as all texts here. */
  name: string;
  /**
   * The enum value as a string, because the form stores strings and the picker compares strictly.
   */
  value: string;
  /**
   * Set for roles only; the options for types have no subtitle.
   */
  hint?: string;
}

interface MemberParam {
  title: string;
  placeholder: string;
  data: MemberParamOption[];
}

/**
 * The key 'guest' gives the name 'user-profile.account-info.roles.guest' and the hint
 * 'user-profile.account-info.role-hints.guest-hint'.
 */
function roleOption(role: MemberRole, key: string): MemberParamOption {
  return { value: String(role), name: `${info}.roles.${key}`, hint: `${info}.role-hints.${key}-hint` };
}

const memberRoles: MemberParam = {
  title: `${info}.headers.assigned-role`,
  placeholder: 'invite-new-members.select-role',
  data: [
    roleOption(MemberRole.accountAdministrator, 'account-admin'),
    roleOption(MemberRole.solutionManager, 'solution-manager'),
    roleOption(MemberRole.generalAccess, 'general-access'),
    roleOption(MemberRole.guest, 'guest'),
  ],
};

/**
 * Each word is both a member of MemberType and the end of a translation key. The order here is the
 * order in the sheet.
 */
const types = ['employee', 'contractor', 'consultant', 'client', 'vendor', 'other'] as const;

const memberTypes: MemberParam = {
  title: `${info}.headers.member-type`,
  placeholder: 'invite-new-members.select-member-type',
  data: types.map((type) => ({ value: String(MemberType[type]), name: `${info}.types.${type}` })),
};

/** What is chosen for everybody who is invited together. */
export const memberParams = { role: memberRoles, type: memberTypes };
/**
 * A key added to `memberParams` becomes a kind, and needs a field of the same name in
 * InvitationForm.
 */
export type InviteMemberKind = keyof typeof memberParams;
