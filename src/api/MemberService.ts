/*
 * Manages the workspace's members and teams: changing, removing and inviting members, creating and
 * changing teams, and loading profiles. Members and teams are edited through record paths, so
 * callers must pass the id of the matching system application. Answers are checked with
 * `memberValidations` or `profileRepairs`; where a check fails, some methods fall back to a
 * default and others go through `required`. An invitation has two steps that share one
 * `Invitation`: `inviteCheck` finds addresses already in use, and `invite` sends it.
 */
import * as v from 'valibot';
import { MemberStatuses } from '@/model/people/MemberStatuses';
import type { TeamModel } from '@/model/people/TeamModel';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { type AlertOption, api, quietly } from './api';
import { Endpoint } from './Endpoint';
import { path } from './path';
import { createValidations } from './payloadValidation';
import { profileRepairs } from './profileRepairs';
import { query } from './query';
import { applicationPath, recordPath } from './recordPaths';
import { sendRepeatable } from './recoveries';
import { required } from './repairs';

/**
 * Every key must be present except `by` and `on` inside `first_created`. `deleted_date` is an
 * object even for a team that is not deleted; then its `date` is null.
 */
const TeamAnswer = v.looseObject({
  id: v.string(),
  name: v.string(),
  type: v.string(),
  status: v.looseObject({ value: v.string(), updated_on: v.string() }),
  owners: v.array(v.string()),
  members: v.array(v.string()),
  application_slug: v.string(),
  application_id: v.string(),
  first_created: v.looseObject({ by: v.optional(v.string()), on: v.optional(v.string()) }),
  color: v.array(v.looseObject({ name: v.string(), value: v.string() })),
  deleted_date: v.looseObject({ date: v.nullable(v.string()), include_time: v.boolean() }),
});

export const memberValidations = {
  memberStatuses: createValidations(v.enum(MemberStatuses), DataValidationScope.Member),
  existEmails: createValidations(v.array(v.string()), DataValidationScope.Member),
  isUniqueTeamName: createValidations(v.boolean(), DataValidationScope.Member),
  team: createValidations(TeamAnswer, DataValidationScope.Member),
};

/**
 * `Changed` and `Checked` test only the outer shape, so that the inner value can be read without a
 * type error. `memberValidations` then judges the value itself.
 */
const Changed = v.looseObject({ status: v.looseObject({ value: v.unknown() }) });
const Checked = v.looseObject({ exist_emails: v.unknown() });

interface AccountInformation {
  id: string;
  email: string;
  /** Whether the member has access to the workspace. */
  status: boolean;
  type: number | string;
  role: number | string;
}

export interface Invitation {
  emails: string[];
  role: number | string;
  type: number | string;
  /** The workspace's id. */
  invited_to: string;
}

interface TeamNameCheck {
  field_slug: 'name';
  record_id: null;
  value: string;
}

/** Members and teams are stored as records of two system applications of the workspace. */
export class MemberService {
  static async updateAccountInfo(member: AccountInformation, membersApplicationId: string) {
    // The record stores e-mail addresses as a list, so the single address is wrapped. The boolean
    // `status` becomes a status value: true gives `active`, false gives `inactive`.
    await api.patch(recordPath(membersApplicationId, member.id), {
      email: [member.email],
      status: { value: member.status ? MemberStatuses.active : MemberStatuses.inactive },
      type: member.type,
      role: member.role,
    });
  }

  /** Resolves to the member's new status. */
  static async deleteMember(memberId: string, membersApplicationId: string): Promise<MemberStatuses> {
    const body = { status: { value: MemberStatuses.deleted } };
    // The member's record is changed first. If this request fails, the method rejects and the
    // second one is never sent; the returned status also comes from this answer.
    const { data } = await api.patch(recordPath(membersApplicationId, memberId), body);
    // From here on the member has no access, and cannot try again. The response interceptor reports the failure.
    await api.patch(Endpoint.MEMBERS + path`${memberId}/`, body, quietly).catch(() => undefined);
    const status = v.is(Changed, data) ? data.status.value : undefined;
    // An answer without a readable status, such as `{}`, gives undefined, then null from `single`,
    // and finally `deleted`, the status that was just requested.
    return memberValidations.memberStatuses.single(status) ?? MemberStatuses.deleted;
  }

  /** Resolves to the e-mail addresses that already belong to members. */
  static async inviteCheck(invitation: Invitation): Promise<string[]> {
    const { data } = await api.post(Endpoint.INVITE_CHECK, invitation, quietly);
    // An answer that cannot be read counts as an empty list.
    return memberValidations.existEmails.single(v.is(Checked, data) ? data.exist_emails : undefined) ?? [];
  }

  static async invite(invitation: Invitation, captchaToken: string) {
    // The token is added only here; `inviteCheck` sends the invitation without one.
    const body = { ...invitation, captcha_token: captchaToken };
    await api.post(Endpoint.INVITE, body, quietly);
  }

  /** Asked while the name is typed, so without an alert. */
  static async isUniqueTeamName(check: TeamNameCheck, teamsApplicationId: string): Promise<boolean> {
    const url = `${applicationPath(teamsApplicationId)}${Endpoint.RECORDS}check_uniqueness/`;
    const { data } = await api.post(url, check, quietly);
    // `false` is kept, since `??` replaces only null and undefined: the fallback applies just when
    // the answer is not a boolean.
    return memberValidations.isUniqueTeamName.single(data) ?? true;
  }

  static async createTeam(
    team: Omit<TeamModel, 'id'> & { id?: null },
    teamsApplicationId: string,
  ): Promise<TeamModel | null> {
    const url = query(applicationPath(teamsApplicationId) + Endpoint.RECORDS, { partial: false });
    // Resolves to null when the answer does not match `TeamAnswer`, so callers have to handle that
    // case although the request itself succeeded.
    return memberValidations.team.single((await api.post(url, team)).data);
  }

  static async changeTeam(teamId: string, changes: Partial<TeamModel>, teamsApplicationId: string) {
    const url = recordPath(teamsApplicationId, teamId);
    // `changes` holds only the properties to be saved, and every attempt sends the same ones.
    const { data } = await sendRepeatable((alerts) => api.patch(url, changes, alerts));
    // `single` gives null for an unreadable answer, which is turned into the undefined that
    // `required` takes as missing.
    return required(memberValidations.team.single(data) ?? undefined);
  }

  static async getCurrentMember(alerts?: AlertOption) {
    // `withCredentials` makes the browser send cookies even when the API is on another origin.
    const { data } = await api.get(Endpoint.CURRENT_MEMBER, { withCredentials: true, ...alerts });
    return required(profileRepairs.item(data));
  }

  static async getMembersDirectoryList() {
    return profileRepairs.list((await api.get(Endpoint.MEMBERS + Endpoint.MEMBER_DIRECTORY_LIST)).data);
  }
}
