/*
 * Serves the steps of accepting an invitation: showing its state, keeping a half-filled form, and
 * accepting it with a password or with the tokens of a sign-in. Each handler starts with
 * `invitationOf`, which turns the token of the request into an invitation or ends with 404. Both
 * ways of accepting lead to `accept`, which stores the user, removes the invitation and links the
 * user to a member. An invitation can therefore be accepted once, and the other handlers answer
 * 404 afterwards.
 */
import { stampTime } from '../data/times.ts';
import type { Invitation, Member, User } from '../data/types.ts';
import { addMember } from '../members/addMember.ts';
import { notify } from '../notifications/notify.ts';
import { HttpError } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Router } from '../server/Router.ts';
import { newUser } from '../users/newUser.ts';
import { shareWith } from '../users/shareProfile.ts';
import { askForCode } from './loginRoutes.ts';
import { checkNewPassword, hashPassword, isPassword } from './passwords.ts';
import { givenPair } from './sessions.ts';

/** The status of members who have not accepted their invitation yet. */
const INVITED = '4';
/**
 * A role without an entry here is reported as an empty text.
 */
const roles: { [role: string]: string } = { '1': 'ACCOUNT_ADMIN', '2': 'SOLUTION_OWNER', '5': 'GUEST' };

/** Accepting an invitation to a workspace. */
export function addInviteRoutes(router: Router) {
  const invite = 'authentication/kavroplenx.login.Invite/';

  router.post(`${invite}GetInviteState`, (request) => {
    const invitation = invitationOf(request);
    const account = request.data.accounts.get(invitation.account);
    const inviter = request.data.records.get(invitation.invited_by) as Member | undefined;
    return {
      auth_state: userOf(request, invitation)?.is_registered ? 'REGISTERED' : 'NOT_REGISTERED',
      email: invitation.email,
      role: roles[invitation.role] ?? '',
      account: { slug: account?.slug, name: account?.name },
      invited_by: { full_name: inviter?.full_name.sys_root },
    };
  });

  router.post(`${invite}GetUnfinishedSignupData`, (request) => ({
    first_name: '',
    last_name: '',
    title: '',
    department: '',
    ...invitationOf(request).signup,
  }));

  router.post(`${invite}SetUnfinishedSignupData`, (request) => {
    const invitation = invitationOf(request);
    // Only fields that the request contains are merged, so sending just `title` keeps the
    // `first_name` that was stored before.
    const names = ['first_name', 'last_name', 'title', 'department'].filter((name) => name in request.values);
    const signup = Object.fromEntries(names.map((name) => [name, request.text(name)]));
    return request.data.invitations.update(invitation.id, { signup: { ...invitation.signup, ...signup } })
      .signup;
  });

  router.post(`${invite}AcceptInvitePassword`, (request) => {
    const invitation = invitationOf(request);
    const { password } = request.values;
    const held = userOf(request, invitation);
    // A registered user has to prove the existing password. The check comes before `accept`, so a
    // wrong one leaves the invitation usable.
    if (held?.is_registered && !isPassword(password, held.password_hash)) {
      throw new HttpError(401, { code: 'unauthenticated', msg: 'Incorrect username or password' });
    }
    // An existing hash is kept, so accepting does not change a registered user's password. Without
    // one, `checkNewPassword` throws on a password that breaks the rules before anything is
    // stored.
    const password_hash = held?.password_hash ?? hashPassword(checkNewPassword(password));
    const changes = {
      password_hash,
      last_change_date_password: held?.last_change_date_password ?? stampTime(),
    };
    accept(request, invitation, held, changes);
    // The app does not repeat the request after the code was entered, so accept the invitation first.
    return held?.requires_code ? askForCode(request) : {};
  });

  router.post(`${invite}AcceptInviteSocialAuthWithTokens`, (request) => {
    const invitation = invitationOf(request);
    const { user, token } = givenPair(request);
    accept(request, invitation, user, {});
    return token.passed_code ? {} : askForCode(request);
  });
}

function accept(
  request: PlatformRequest,
  invitation: Invitation,
  held: User | undefined,
  changes: Partial<User>,
) {
  const { data } = request;
  const {
    first_name = '',
    last_name = '',
    title = '',
    department = '',
  } = invitation.signup as { [key: string]: string };
  // The names and profile of a registered user stay untouched; the data of the form only describes
  // somebody who is new.
  const names = held?.is_registered
    ? {}
    : { first_name, last_name, profile: { job_title: title, department } };
  const base =
    held ??
    newUser(data, { email: invitation.email, first_name, last_name }, request.header('accept-language'));
  // Later spreads win, so `changes` overrides `names`, and both override `base`. A default account
  // that is already set survives, so a second invitation does not move the user to another
  // workspace.
  const user = data.users.put({
    ...base,
    ...names,
    ...changes,
    is_registered: true,
    default_account: base.default_account ?? invitation.account,
  });
  const account = data.accounts.get(invitation.account);
  // The invitation is used up even if its account no longer exists; the user is then stored
  // without becoming a member.
  data.invitations.remove(invitation.id);
  if (!account) return;
  const invited = data.records.get(invitation.member);
  const { role, type } = invitation;
  const status = { value: '1', updated_on: stampTime() };
  // Usually the invitation points to a member record that waits for its user, and this fills it
  // in. If that record is gone, a new member gets the role and type of the invitation.
  const member = invited
    ? (data.records.update(invited.id, { user: user.id, slug: user.slug, status }) as Member)
    : addMember(data, account, { user, role, type });
  const actor = { data, live: request.live, account, member };
  shareWith(actor, user);
  const target_extra = { application_id: account.members_application, record_id: member.id };
  notify(actor, invitation.invited_by, 'accept_invite', {
    target: { target_type: 'record', target_id: member.id, target_extra },
  });
}

function userOf({ data }: PlatformRequest, { email }: Invitation) {
  return data.users.find((user) => user.email === email);
}

function invitationOf(request: PlatformRequest) {
  const invitation = request.data.invitations.get(request.text('token'));
  // An invitation without a member record stays valid, because there is no status that could take
  // it back.
  const invited = request.data.records.get(invitation?.member) as Member | undefined;
  // Administrators take an invitation back by deactivating or deleting the invited member.
  const isTakenBack = invited && (invited.status?.value !== INVITED || invited.deleted_date.date);
  if (!invitation || isTakenBack)
    throw new HttpError(404, { code: 'not_found', msg: 'The invitation is no longer valid' });
  return invitation;
}
