/*
 * Signs users in, either directly by password or through a simulated OAuth flow, and hands out
 * session tokens. In the flow, the authorize page checks the form and redirects with a short-lived
 * code, which the token route then exchanges for a session. The codes are shared between these two
 * routes in a map in memory, so a restart makes pending ones invalid. Further routes renew a
 * session or end it.
 */
import { createHash } from 'node:crypto';
import { newToken } from '../data/ids.ts';
import { isPassword } from '../login/passwords.ts';
import { endSession, renewedPair, startSession } from '../login/sessions.ts';
import { HttpError } from '../server/HttpError.ts';
import { isOwnPage } from '../server/ownPages.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Router } from '../server/Router.ts';
import { newUser } from '../users/newUser.ts';
import { signInPage } from './signInPage.ts';

/**
 * What the authorize step knew about a request. The token step compares it with what the client
 * sends, so a code works only for the client and redirect address it was made for.
 */
interface Grant {
  user: string;
  client: string;
  redirect: string;
  challenge: string;
  expires: number;
}

/** Replaces the third-party identity providers: password sign-in and the hosted sign-in pages. */
export function addIdentityRoutes(router: Router) {
  const grants = new Map<string, Grant>();

  router.post('identity/', (request) => {
    const target = request.header('x-amz-target');
    // The operation is named in a header and not in the path; password sign-in is the one that is
    // answered.
    if (target !== 'AWSCognitoIdentityProviderService.InitiateAuth')
      refuse('UnknownOperationException', 'Unknown operation');
    // USERNAME is trimmed and put in lower case before it is compared with the stored email.
    const { USERNAME = '', PASSWORD } = (request.values.AuthParameters ?? {}) as { [key: string]: string };
    const email = USERNAME.trim().toLowerCase();
    const user = request.data.users.find((item) => item.email === email);
    // An unknown address and a wrong password give the same answer, which does not reveal who has
    // an account.
    if (!user || !isPassword(PASSWORD, user.password_hash)) {
      refuse('NotAuthorizedException', 'Incorrect username or password.');
    }
    const { accessToken, refreshToken } = startSession(request, user);
    return {
      ChallengeParameters: {},
      AuthenticationResult: {
        AccessToken: accessToken,
        IdToken: accessToken,
        RefreshToken: refreshToken,
        ExpiresIn: 86_400,
        TokenType: 'Bearer',
      },
    };
  });

  const showSignInPage = ({ query, replyHeaders }: PlatformRequest, problem?: string) => {
    replyHeaders['content-type'] = 'text/html; charset=utf-8';
    return signInPage(query, problem);
  };
  router.get('identity/oauth2/authorize/', (request) => showSignInPage(request));

  router.post('identity/oauth2/authorize/', (request) => {
    // The answers come from the posted form, while the OAuth parameters are still in the query of
    // the page's own URL.
    const form = new URLSearchParams(request.rawBody.toString());
    const value = (name: string) => request.query.get(name) ?? '';
    const email = (form.get('email') ?? '').trim().toLowerCase();
    // Checked before anything is stored, so a bad address creates neither a user nor a code.
    const redirect = redirectOf(request);
    // The state goes back unchanged, also with an error, so that the client can match the answer
    // to its request.
    redirect.searchParams.set('state', value('state'));
    if (form.get('answer') === 'cancel' || !email.includes('@')) {
      redirect.searchParams.set('error', 'access_denied');
    } else {
      const held = request.data.users.find((item) => item.email === email);
      // A real provider knows who somebody is. Here, colleagues could enter each other's address.
      if (held?.password_hash && !isPassword(form.get('password'), held.password_hash))
        return showSignInPage(request, 'The password is incorrect.');
      const [first_name = '', last_name = ''] = (email.split('@')[0] ?? '').split('.').map(capitalized);
      // An unknown address gets a new user on the spot, not yet registered.
      const user =
        held ??
        request.data.users.put(
          newUser(
            request.data,
            { email, first_name, last_name, is_registered: false },
            request.header('accept-language'),
          ),
        );
      const code = newToken();
      // The code can be exchanged for 300,000 milliseconds, which is five minutes.
      grants.set(code, {
        user: user.id,
        client: value('client_id'),
        redirect: value('redirect_uri'),
        challenge: value('code_challenge'),
        expires: Date.now() + 300_000,
      });
      redirect.searchParams.set('code', code);
    }
    // Status 303 makes the browser load the address with GET instead of repeating the POST.
    request.status = 303;
    request.replyHeaders.location = redirect.href;
  });

  router.post('identity/oauth2/token/', (request) => {
    const form = formOf(request);
    const grant = grants.get(form.code ?? '');
    // Removed before any check, so a code works at most once, even when this attempt fails.
    grants.delete(form.code ?? '');
    // The proof key of OAuth (PKCE): the SHA-256 hash of the verifier must equal the challenge
    // from the authorize step, so knowing the code alone is not enough.
    const verifier = createHash('sha256')
      .update(form.code_verifier ?? '')
      .digest('base64url');
    const user = request.data.users.get(grant?.user);
    const isGenuine =
      grant !== undefined &&
      grant.expires > Date.now() &&
      grant.client === form.client_id &&
      grant.redirect === form.redirect_uri &&
      grant.challenge === verifier;
    if (!isGenuine || !user) throw new HttpError(400, { error: 'invalid_grant' });
    // The session is tied to the client only if a single sign-on setup lists it as its mobile
    // client; otherwise null is passed.
    const isWorkspaceClient = request.data.singleSignOns.find(
      (item) => item.mobile_client_id === grant.client,
    );
    const pair = startSession(request, user, isWorkspaceClient ? grant.client : null);
    return {
      id_token: pair.accessToken,
      access_token: pair.accessToken,
      refresh_token: pair.refreshToken,
      expires_in: 86_400,
      token_type: 'Bearer',
    };
  });

  router.post('identity/oauth2/revoke/', (request) => {
    // Reads the token as a refresh token; if that yields nothing, no session is ended and no error
    // is raised.
    const token = request.platform.tokens.read(formOf(request).token, 'refresh');
    if (token) endSession(request, token.session);
  });

  // Sessions created by the former identity provider are refreshed here.
  router.post('identity/oauth/token/', (request) => {
    const { refresh_token, client_id } = formOf(request);
    // renewedPair receives just the request and the client id, so the token from the form is
    // handed over as a header.
    request.headers['refresh-token'] = refresh_token;
    const pair = renewedPair(request, client_id);
    return { access_token: pair.accessToken, refresh_token: pair.refreshToken, token_type: 'Bearer' };
  });
}

/** Authorization codes are only sent to apps and to the app's own pages. */
function redirectOf({ headers, query }: PlatformRequest) {
  // URL.parse returns null for an unreadable or missing address, which is refused below.
  const redirect = URL.parse(query.get('redirect_uri') ?? '');
  const isWeb = /^https?:$/.test(redirect?.protocol ?? '');
  const isScript = /^(javascript|data|vbscript):$/.test(redirect?.protocol ?? '');
  // Web addresses must be the app's own pages. Other schemes pass, since apps use their own,
  // except those that would run or show content directly.
  if (!redirect || isScript || (isWeb && !isOwnPage(redirect.href, headers)))
    throw new HttpError(400, { error: 'invalid_request' });
  return redirect;
}

/** Some clients send forms URL-encoded, others as JSON. */
function formOf(request: PlatformRequest): { [name: string]: string | undefined } {
  // Matches only the start, because the header may go on with a charset.
  const isForm = request.header('content-type')?.startsWith('application/x-www-form-urlencoded');
  if (isForm) return Object.fromEntries(new URLSearchParams(request.rawBody.toString()));
  return request.values as { [name: string]: string | undefined };
}

function refuse(type: string, message: string): never {
  throw new HttpError(400, { __type: type, message });
}

function capitalized(word: string) {
  return word.charAt(0).toUpperCase() + word.slice(1);
}
