/*
 * Completes sign-ins and handles changing, skipping and resetting passwords. `givenPair`
 * identifies the user by the tokens; while these lack the two-factor code, `Complete` answers with
 * the challenge of `askForCode`, and `LoginWithMfaCode` then issues a pair that has passed it. A
 * forgotten password leads through a record in `passwordResets`, whose id is mailed as a link and
 * looked up by `resetOf`. Every password set here goes through `setPassword`, which also ends
 * other sessions and removes open links.
 */
import { newToken } from '../data/ids.ts';
import { stampTime } from '../data/times.ts';
import type { User } from '../data/types.ts';
import { HttpError } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Router } from '../server/Router.ts';
import { checkNewPassword, hashPassword } from './passwords.ts';
import { AUTHENTICATOR_CODE, endSession, givenPair, renewedPair, replyWithPair } from './sessions.ts';
import { draftOf } from './signupRoutes.ts';

const ALLOWED_SKIPS = 3;
const DAY = 86_400_000;

/** Completing a sign-in, refreshing tokens, and changing or resetting passwords. */
export function addLoginRoutes(router: Router) {
  const login = 'authentication/kavroplenx.login.Login/';

  router.post(`${login}Complete`, (request) => {
    const { user, token } = givenPair(request);
    return token.passed_code ? completion(request, user) : askForCode(request);
  });

  router.post(`${login}LoginWithMfaCode`, (request) => {
    const { user, token } = givenPair(request);
    if (request.text('code') !== AUTHENTICATOR_CODE) {
      throw new HttpError(400, { code: 'invalid_argument', msg: 'Code is not valid' });
    }
    // The session stays the same; only its tokens are replaced, now with `passed_code` set to
    // true.
    replyWithPair(request, request.platform.tokens.pair(user, token.session, true));
    return completion(request, user);
  });

  router.post(`${login}RefreshToken`, (request) => {
    replyWithPair(request, renewedPair(request, request.values.clientId));
    return {};
  });

  router.post(`${login}GetMatchingSso`, (request) => {
    const email = request.text('email').trim().toLowerCase();
    const domain = email.split('@')[1] ?? '';
    const configs = request.data.singleSignOns.filter(
      (item) => item.email === email || item.domain === domain,
    );
    return {
      ssoConfigs: configs.map(({ organizationId, mobile_client_id, name }) => ({
        organizationId,
        mobile_client_id,
        name,
      })),
    };
  });

  router.post(`${login}ShouldResetPassword`, (request) => {
    const { data, user } = request;
    const days = data.accounts.get(request.text('account_slug'))?.password_change_days ?? 0;
    // `Date.parse` gives NaN for a missing date, which becomes 0, the start of 1970. A password
    // without a known date of change therefore counts as very old.
    const changed = Date.parse(user.last_change_date_password ?? '') || 0;
    const skips = data.passwordSkips.get(skipKey(request));
    // A skip silences the question for 24 hours. Without a skip the time is 0, so the difference
    // is far more than a day.
    const isSkipped = Date.now() - (Date.parse(skips?.skipped_on ?? '') || 0) < DAY;
    // With 90 days, a password is due once more than 90 * 86,400,000 = 7,776,000,000 ms have
    // passed. 0 days turns the rule off, and users without a password are not asked.
    const isDue = days > 0 && user.password_hash !== undefined && Date.now() - changed > days * DAY;
    // After two skips, 3 - 2 = 1 is left.
    const left = ALLOWED_SKIPS - (skips?.used ?? 0);
    return {
      password_change_days: days,
      should_change_password: isDue && !isSkipped,
      can_skip_change_password: left > 0,
      password_allowed_skips: left,
    };
  });

  router.post(`${login}SkipResetPassword`, (request) => {
    const key = skipKey(request);
    const used = request.data.passwordSkips.get(key)?.used ?? 0;
    // The limit is enforced here as well, since `ShouldResetPassword` only tells the app what to
    // show.
    if (used >= ALLOWED_SKIPS)
      throw new HttpError(403, { code: 'permission_denied', msg: 'No skips are left' });
    request.data.passwordSkips.put({ id: key, used: used + 1, skipped_on: stampTime() });
    return {};
  });

  router.post(`${login}ResetPassword`, (request) => {
    setPassword(request, request.user, request.values.password);
    return {};
  });

  router.post(`${login}ForgotPassword`, (request) => {
    const email = request.text('email').trim().toLowerCase();
    // Users without a password, such as those who have not set one yet, get no mail either.
    const user = request.data.users.find((item) => item.email === email && item.password_hash !== undefined);
    // Respond in the same way to an unknown e-mail address, so that nobody can find out who has an account.
    if (user) {
      // The id of the record is itself the token in the link, which is why `resetOf` can look it
      // up directly.
      const { id } = request.data.passwordResets.put({ id: newToken(), user: user.id });
      const text = `${request.origin}/authenticate/forgot-password/${id}`;
      request.platform.sendMail({ to: email, subject: 'Reset your password', text });
    }
    return {};
  });

  router.post(`${login}GetRestorePassword`, (request) => {
    resetOf(request);
    return {};
  });

  router.post(`${login}RestorePassword`, (request) => {
    // The record is not removed here, because `setPassword` removes all of the user's links,
    // including this one. A rejected password leaves the link usable for another attempt.
    const user = request.data.users.get(resetOf(request).user);
    if (user) setPassword(request, user, request.values.password);
    return {};
  });
}

/**
 * Signs the user out everywhere else, and takes back the links for another password: somebody who knows the old one may
 * be signed in, or have asked for them.
 */
export function setPassword({ data, live, token }: PlatformRequest, user: User, password: unknown) {
  // This throws on an unsuitable password, so it has to run before the first change.
  const password_hash = hashPassword(checkNewPassword(password));
  data.users.update(user.id, { password_hash, last_change_date_password: stampTime() });
  for (const { id } of data.sessions.filter((session) => session.user === user.id)) {
    // The session that makes the request survives. A request without a token, as from a mailed
    // link, ends all sessions of the user.
    if (id !== token?.session) endSession({ data, live }, id);
  }
  for (const { id } of data.passwordResets.filter((reset) => reset.user === user.id)) {
    data.passwordResets.remove(id);
  }
}

/** An answer, not an error, which would undo what the request has changed. */
export function askForCode(request: PlatformRequest) {
  request.status = 401;
  const meta = { challengeName: 'SOFTWARE_TOKEN_MFA' };
  return { code: 'unauthenticated', msg: 'A code is required', meta };
}

/** A user who has not finished signing up gets a token to continue with. */
function completion(request: PlatformRequest, user: User) {
  return user.is_registered ? {} : { signup_draft_token: draftOf(request, user).id };
}

function resetOf(request: PlatformRequest) {
  const reset = request.data.passwordResets.get(request.text('token'));
  if (!reset) throw new HttpError(404, { code: 'not_found', msg: 'The link is no longer valid' });
  return reset;
}

function skipKey(request: PlatformRequest) {
  // Skips count per user and workspace, so delaying in one does not use up those of another.
  return `${request.user.id}-${request.text('account_slug')}`;
}
