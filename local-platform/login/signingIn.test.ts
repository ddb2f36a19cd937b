/*
 * Tests signing in, signing up, invitations, sessions and password changes against a running
 * platform, and `Tokens` on its own. One platform serves the whole file, so what a test changes,
 * such as a password or an accepted invitation, remains for those after it. Mails are collected in
 * `mails`, from which `mailedTo` takes codes and link tokens. `provide` and `memberOf` play the
 * part of the app during a sign-in at an identity provider.
 */
import { createHash } from 'node:crypto';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startPlatform, type RunningPlatform } from '../startPlatform.ts';
import { TestMember } from '../test-controls/TestMember.ts';
import { type TokenContent, Tokens } from './Tokens.ts';

let platform: RunningPlatform;
let demo: TestMember;
/**
 * Grows over the whole run, so `mailedTo` searches from the end to find the latest mail to an
 * address.
 */
const mails: { to: string; text: string }[] = [];

beforeAll(async () => {
  // Port 0 lets the operating system pick a free port, so requests have to use `platform.url`.
  platform = await startPlatform({ port: 0, onMail: (mail) => mails.push(mail) });
  demo = await TestMember.signedIn(platform);
});
afterAll(() => platform.close());

/** The token at the end of the last e-mail. */
const mailedTo = (email: string) =>
  mails
    .findLast(({ to }) => to === email)!
    .text.split('/')
    .at(-1);

test('a wrong password is rejected, the right one opens the workspace', async () => {
  expect((await demo.enterPassword('demo@kavroplenx.test', 'demo-1234')).status).toBe(400);
  // An empty answer means that the user is registered and needs no code; otherwise it would hold a
  // challenge or a `signup_draft_token`.
  expect((await demo.register('login.Login/Complete', {}, true)).body).toEqual({});
  const { authenticated, user } = await demo.get('users/check_auth/?fields=email&fields=default_account');
  expect({ authenticated, user }).toEqual({
    authenticated: true,
    user: { email: 'demo@kavroplenx.test', default_account: 'northstar' },
  });
});

test('a member with two-factor authentication is rejected without the code', async () => {
  // The password is right, so a session and tokens exist, but their `passed_code` is false. REST
  // requests and live connections both have to refuse them.
  const coded = await TestMember.signedIn(platform, 'code@kavroplenx.test');
  const refused = await coded.register('login.Login/Complete', {}, true);
  expect(refused.body.meta.challengeName).toBe('SOFTWARE_TOKEN_MFA');
  expect((await coded.rest('GET', 'users/me/')).status).toBe(401);
  await expect(coded.listen()).rejects.toThrow('401');
  const accepted = await coded.register('login.Login/LoginWithMfaCode', { code: '123456' }, true);
  const cookies = accepted.headers.get('x-set-cookie') ?? '';
  // Takes 'abc' from 'accessToken=abc; Path=...'. The former access token still says that the code
  // is missing, so the test has to replace it before the next request.
  coded.tokens.access = /accessToken=([^;]+)/.exec(cookies)?.[1] ?? '';
  expect((await coded.rest('GET', 'users/me/')).body.email).toBe('code@kavroplenx.test');
});

test('signing up by e-mail creates a workspace', async () => {
  const email = 'kim@meadowlark.test';
  const newcomer = new TestMember(platform);
  const started = await newcomer.register('signup.Signup/StartSignup', { email, captcha_token: 'token' });
  expect(started.body.status).toBe('check_code');
  const guessed = await newcomer.register('signup.Signup/ValidateCode', { email, code: '0000' });
  expect(guessed.status).toBe(400);
  // `mailedTo` returns what follows the last slash, or the whole text without one, so it serves
  // for codes as well as links.
  const code = mailedTo(email);
  const { token } = (await newcomer.register('signup.Signup/ValidateCode', { email, code })).body;
  const person = { token, first_name: 'Kim', last_name: 'Lark', password: 'Demo-1234' };
  // The rejected password must not use up the token: the same one succeeds right after.
  expect((await newcomer.register('signup.Signup/CreateUser', { ...person, password: 'short' })).status).toBe(
    400,
  );
  expect((await newcomer.register('signup.Signup/CreateUser', person)).status).toBe(200);

  const kim = await TestMember.signedIn(platform, email);
  // The suggested name comes from the domain of the address, 'meadowlark.test'.
  expect((await kim.register('accounts.Account/AccountNameFromEmail')).body.name).toBe('Meadowlark');
  // The workspace exists only from here on, so its slug is set before the requests for members and
  // solutions.
  kim.workspace = (await kim.register('accounts.Account/CreateAccount', { name: 'Meadowlark' })).body.slug;
  const [member] = await kim.get('members/bulk/');
  // Whoever creates a workspace becomes its first member, with the role that the invitation routes
  // call 'ACCOUNT_ADMIN'.
  expect(member).toMatchObject({ email: [email], role: '1', full_name: { first_name: 'Kim' } });
  const { applications } = (await kim.rest('POST', 'solutions/', { logo_color: '#3EAC40' })).body;
  expect(applications).toHaveLength(1);
});

/** Signs in on the page of an identity provider, up to the code that the app gets back. */
async function provide(email: string, { client = 'app', redirect = `${platform.url}/`, password = '' } = {}) {
  // Follows the PKCE scheme: the authorization request carries only the SHA-256 hash of this text,
  // and the exchange has to present the text itself.
  const verifier = 'a-long-enough-text-that-only-the-app-knows';
  const query = new URLSearchParams({
    client_id: client,
    redirect_uri: redirect,
    state: 'state',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
  });
  // With `manual`, fetch returns the redirect itself instead of following it, so the code can be
  // read from its `location` header.
  const answer = await fetch(`${platform.url}/identity/oauth2/authorize?${query}`, {
    method: 'POST',
    redirect: 'manual',
    body: new URLSearchParams({ email, password, answer: 'continue' }),
  });
  // A refused request has no `location`; `URL.parse` then returns null and `back` is undefined, so
  // callers can still look at the status.
  const back = URL.parse(answer.headers.get('location') ?? '')?.searchParams;
  // Returned as a function, so that a test can exchange the code with a wrong verifier, or twice.
  const exchange = async (code_verifier = verifier) => {
    const form = { client_id: client, redirect_uri: redirect, code: back?.get('code') ?? '', code_verifier };
    return fetch(`${platform.url}/identity/oauth2/token`, {
      method: 'POST',
      body: new URLSearchParams(form),
    });
  };
  return { status: answer.status, state: back?.get('state'), exchange };
}

async function memberOf(answer: Response) {
  const pair = (await answer.json()) as { id_token: string; refresh_token: string };
  const member = new TestMember(platform);
  // The ID token of the provider serves as the access token of the platform.
  member.tokens = { access: pair.id_token, refresh: pair.refresh_token };
  return member;
}

test('an identity provider redirects only to the app, and an unknown user continues to the sign-up', async () => {
  const email = 'stranger@elsewhere.test';
  // Covers a foreign host, a script in place of an address, and a text that is no URL at all.
  for (const redirect of ['https://evil.example/', 'javascript:alert()', 'nowhere'])
    expect((await provide(email, { redirect })).status).toBe(400);
  // Somebody who caught the code but does not know the verifier gets no tokens.
  expect((await (await provide(email)).exchange('guessed')).status).toBe(400);
  const { state, exchange } = await provide(email);
  expect(state).toBe('state');
  const stranger = await memberOf(await exchange());
  // The first exchange used up the code, so repeating it fails even with the right verifier.
  expect((await exchange()).status).toBe(400);
  // `completion` gives this token to users who are not registered yet, and the sign-up continues
  // with it.
  const token = (await stranger.register('login.Login/Complete', {}, true)).body.signup_draft_token;
  expect((await stranger.register('signup.Signup/GetSignupState', { token })).body.email).toBe(email);
  // Holding valid tokens is not enough to be authenticated while the sign-up is unfinished.
  expect((await stranger.get('users/check_auth/')).authenticated).toBe(false);
});

test('an invitation makes a member, and its author is told', async () => {
  const guest = new TestMember(platform);
  // The token is the id of the invitation, by which `invitationOf` finds it.
  const [token, email] = ['invitation-new', 'invited@kavroplenx.test'];
  expect((await guest.register('login.Invite/GetInviteState', { token })).body).toMatchObject({
    auth_state: 'NOT_REGISTERED',
    account: { slug: 'northstar' },
  });
  // Signs up too, but does not finish that.
  await guest.register('signup.Signup/StartSignup', { email, captcha_token: 'token' });
  const proof = { email, code: mailedTo(email) };
  // Kept until the end of the test, where this unfinished sign-up is tried after the invitation
  // was accepted.
  const signup = (await guest.register('signup.Signup/ValidateCode', proof)).body.token;
  const details = { token, first_name: 'Ada', last_name: 'Quinn', title: 'Writer', department: 'Marketing' };
  // Stored with the invitation, since there may be no user yet; `accept` later copies these
  // details to the user, which gives the full name checked below.
  await guest.register('login.Invite/SetUnfinishedSignupData', details);
  await guest.register('login.Invite/AcceptInvitePassword', { token, password: 'Demo-1234' });
  const ada = await TestMember.signedIn(platform, email);
  const { id, full_name } = await ada.get('current-member/');
  expect(full_name.sys_root).toBe('Ada Quinn');
  const [told] = (await demo.get('notifications/')) as object[];
  // The actor is the new member, not the user: `id` comes from the member record.
  expect(told).toMatchObject({ action: 'accept_invite', actor_id: id });
  // `accept` has removed the invitation, so its token leads nowhere.
  expect((await guest.register('login.Invite/GetInviteState', { token })).status).toBe(404);
  const again = { token: signup, password: 'Other-1234' };
  // The address is registered by now. If the older sign-up could still finish, it would replace
  // the password that was just set.
  expect((await guest.register('signup.Signup/CreateUser', again)).status).toBe(409);
});

test.each([
  { workspace: 'vault', status: 403, body: 'ip_restriction' },
  { workspace: 'citadel', status: 403, body: 'Mfa required to access this account' },
  { workspace: 'northstar', status: 403, body: { detail: expect.any(String) } },
  { workspace: 'harbor', status: 200, body: [] },
])('$workspace answers $status, and only a member is online there', async ({ workspace, status, body }) => {
  // The same user signs in each time; only the workspace decides about the answer.
  const several = await TestMember.signedIn(platform, 'several@kavroplenx.test', workspace);
  expect(await several.rest('GET', 'solutions/')).toMatchObject({ status, body });
  await several.listen();
  several.tell('user-presence', '');
  // Listening succeeds in every workspace, even where REST requests get 403. The presence message
  // brings an answer only where the user has access, so the others must receive nothing.
  expect(await several.received()).toHaveLength(status === 200 ? 1 : 0);
});

const tokens = new Tokens('secret');
/**
 * Valid for another 60 seconds; the rows below each spoil one thing about it.
 */
const content: TokenContent = {
  sub: 'ada',
  session: 'one',
  use: 'access',
  passed_code: true,
  email: '',
  exp: Date.now() / 1000 + 60,
  iat: 0,
};
// Rows without `read` expect undefined, which is how `read` reports any refusal. The last row
// joins the header and content of the token for 'eve' with the signature of the one for 'ada', so
// the signature is genuine but belongs to another text.
test.each([
  { token: 'a valid token', text: tokens.sign(content), read: content },
  { token: 'a token of another platform', text: new Tokens('other').sign(content) },
  { token: 'an expired token', text: tokens.sign({ ...content, exp: Date.now() / 1000 - 1 }) },
  { token: 'a refresh token', text: tokens.sign({ ...content, use: 'refresh' }) },
  {
    token: 'a token for somebody else with the same signature',
    text: [tokens.sign({ ...content, sub: 'eve' }), tokens.sign(content)]
      .map((text) => text.split('.'))
      .map(([head, body, signature], index) => (index === 0 ? `${head}.${body}` : signature))
      .join('.'),
  },
])('$token gives access to $read.sub', ({ text, read }) => {
  expect(tokens.read(text)).toEqual(read);
});

// `end` gets both devices of one user and the session id of `own`, the one that has to lose
// access.
test.each<{ way: string; end: (other: TestMember, own: TestMember, session: string) => unknown }>([
  {
    way: 'was ended on another device',
    end: (other, _, session) => other.rest('PUT', `active_session/${session}/terminate/`),
  },
  {
    way: 'was signed out',
    // The refresh token in the form is enough to sign out; no token headers are sent.
    end: (_, { tokens: { refresh } }) =>
      fetch(`${platform.url}/identity/oauth2/revoke/`, {
        method: 'POST',
        body: new URLSearchParams({ token: refresh }),
      }),
  },
  {
    way: 'had the former password',
    // The request comes from `other`, so that session may go on while `own` ends. Afterwards
    // 'Demo-1234' is no longer Emily's password, so a row that relies on it has to come before
    // this one.
    end: (other) =>
      other.rest('POST', 'auth/change_password/', {
        old_password: 'Demo-1234',
        new_password: 'No-digits',
        confirm_password: 'No-digits',
      }),
  },
])('a session that $way asks and hears no more', async ({ end }) => {
  const email = 'emily.chen@kavroplenx.test';
  const [own, other] = [
    await TestMember.signedIn(platform, email),
    await TestMember.signedIn(platform, email),
  ];
  // `own` asks for the list, so the entry marked as current is its own session. The id has to be
  // read now, as the session cannot ask for it later.
  const sessions: { id: string; is_current: boolean }[] = await own.get('active_session/');
  await own.listen();
  await end(other, own, sessions.find(({ is_current }) => is_current)!.id);
  // Waits until the platform itself closes the live connection, rather than finding out at the
  // next request.
  await own.closed();
  expect((await own.rest('GET', 'users/me/')).status).toBe(401);
  // The refresh token has a valid signature and has not expired. It is refused because `givenPair`
  // no longer finds its session.
  expect((await own.register('login.Login/RefreshToken', {}, true)).status).toBe(401);
  await expect(own.listen()).rejects.toThrow('401');
});

test('nobody sees or ends the sessions of others', async () => {
  const [colleague] = [await TestMember.signedIn(platform, 'priya.raman@kavroplenx.test')];
  const [session, ...others]: { id: string }[] = await colleague.get('active_session/');
  // No other session may show up, and the login history holds exactly the entry of this sign-in,
  // although other users have signed in before.
  expect([others, await colleague.get('user_log/')]).toEqual([[], [expect.anything()]]);
  // The session exists, but for anybody else the answer is 404.
  expect((await demo.rest('PUT', `active_session/${session!.id}/terminate/`)).status).toBe(404);
});

/**
 * Meets all rules of `checkNewPassword`, so an attempt below is refused for the missing proof and
 * not for the password.
 */
const password = 'Changed-1234';
const newPassword = { new_password: password, confirm_password: password };

/** Attempts of somebody who knows a part of what is needed. */
test.each<{ what: string; attempt: (member: TestMember, email: string) => Promise<{ status: number }> }>([
  {
    what: 'a new password without the old one',
    // States the new password as the old one, which it is not.
    attempt: (member) =>
      member.rest('POST', 'auth/change_password/', { old_password: password, ...newPassword }),
  },
  {
    what: 'the code of another member',
    async attempt(member, email) {
      await member.register('login.Login/ForgotPassword', { email });
      // Combines a genuine code, mailed to Diego, with the address of another user.
      const body = { email: 'demo@kavroplenx.test', code: mailedTo(email), ...newPassword };
      return member.rest('POST', 'auth/reset_password/', body);
    },
  },
  {
    what: 'a link from before the password was changed',
    async attempt(member, email) {
      const ask = async () => {
        await member.register('login.Login/ForgotPassword', { email });
        return { token: mailedTo(email), password: 'Demo-1234' };
      };
      // Both links are requested before either is used. Restoring with the second one makes
      // `setPassword` remove all links of the user, so the first must fail.
      const [first, second] = [await ask(), await ask()];
      expect((await member.register('login.Login/RestorePassword', second)).status).toBe(200);
      return member.register('login.Login/RestorePassword', first);
    },
  },
  {
    what: 'an invitation with the password of another member',
    // The invited user is registered, so the password is compared with the existing hash and not
    // taken as a new one.
    attempt: (member) =>
      member.register('login.Invite/AcceptInvitePassword', { token: 'invitation-registered', password }),
  },
  {
    what: 'an invitation that was taken back',
    async attempt(member) {
      const email = 'late@kavroplenx.test';
      await demo.rest('POST', 'invite/', { emails: [email], captcha_token: 'token' });
      const members: { id: string; email: string[] }[] = await demo.get('members/bulk/');
      const { id } = members.find((item) => item.email.includes(email))!;
      // Any status other than `INVITED` takes the invitation back, though its record and the
      // mailed token still exist.
      await demo.rest('PATCH', `members/${id}/`, { status: { value: '3' } });
      return member.register('login.Invite/AcceptInvitePassword', { token: mailedTo(email), password });
    },
  },
  {
    what: 'an access token in place of a refresh token',
    // An access token alone is enough for `givenPair`, so a renewal has to insist on the refresh
    // token separately.
    attempt: (member) =>
      fetch(`${platform.url}/identity/oauth/token/`, {
        method: 'POST',
        headers: { 'access-token': member.tokens.access },
      }),
  },
  {
    what: 'the session of a company in another client',
    async attempt() {
      // This session is started for the client 'kavroplenx-sso-1'. `renewedPair` compares that
      // with the `clientId` of the request and refuses 'app', although the tokens are genuine.
      const { exchange } = await provide('sso@kavroplenx.test', { client: 'kavroplenx-sso-1' });
      const member = await memberOf(await exchange());
      return member.register('login.Login/RefreshToken', { clientId: 'app' }, true);
    },
  },
  {
    what: 'a fourth delay of a new password',
    async attempt(member) {
      const skip = () => member.register('login.Login/SkipResetPassword', { account_slug: 'northstar' });
      // The count goes from 0 to 3 here, which reaches `ALLOWED_SKIPS`; the next call gets 403.
      for (let count = 0; count < 3; count++) expect((await skip()).status).toBe(200);
      return skip();
    },
  },
])('refused: $what', async ({ attempt }) => {
  const email = 'diego.fernandez@kavroplenx.test';
  const { status } = await attempt(await TestMember.signedIn(platform, email), email);
  expect(status).toBeGreaterThanOrEqual(400);
  // The upper limit matters: a crash of the server, with a status of 500 or more, must not pass as
  // a refusal.
  expect(status).toBeLessThan(500);
});

test('a provider asks members with a password for it', async () => {
  const email = 'demo@kavroplenx.test';
  const answers = [
    await provide(email, { password: 'demo-1234' }),
    await provide(email, { password: 'Demo-1234' }),
  ];
  // A wrong password shows the page again with 200; only the right one redirects back to the app.
  expect(answers.map(({ status }) => status)).toEqual([200, 303]);
});
