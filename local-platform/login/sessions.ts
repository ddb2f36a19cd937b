import { newId } from '../data/ids.ts';
import { stampTime } from '../data/times.ts';
import type { User } from '../data/types.ts';
import { HttpError } from '../server/HttpError.ts';
import type { Platform } from '../server/Platform.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { TokenPair } from './Tokens.ts';

/** The two-factor code that is always accepted. */
export const AUTHENTICATOR_CODE = '123456';

const systems: [pattern: RegExp, name: string][] = [
  [/Android/, 'Android'],
  [/iPhone|iPad/, 'IOS'],
  [/Windows/, 'Windows'],
  [/Mac OS/, 'Mac OS X'],
  [/Linux/, 'Linux'],
];

/** Creates a session for a user on the requesting device. */
export function startSession(request: PlatformRequest, user: User, client: string | null = null): TokenPair {
  const agent = request.header('user-agent') ?? '';
  const session = request.data.sessions.put({
    id: newId(),
    user: user.id,
    browser: /Firefox|Edg|Chrome|Safari/.exec(agent)?.[0] ?? 'KavroPlenx',
    operation_system: systems.find(([pattern]) => pattern.test(agent))?.[1] ?? 'Unknown',
    ip_address: request.header('x-forwarded-for') ?? '127.0.0.1',
    location: 'Local network',
    datetime: stampTime(),
    client_id: client,
  });
  const { id, datetime, browser, operation_system, ip_address } = session;
  request.data.signIns.put({
    id,
    user: user.id,
    datetime,
    ended_on: null,
    parameters: { browser, operation_system, ip_address, location: null, auth_method: client ? 3 : 1 },
  });
  return request.platform.tokens.pair(user, session.id);
}

/** Ends a session with its live connections; the login history keeps it. */
export function endSession({ data, live }: Pick<Platform, 'data' | 'live'>, id: string) {
  data.sessions.remove(id);
  if (data.signIns.get(id)) data.signIns.update(id, { ended_on: stampTime() });
  live.endSession(id);
}

/** The user of the tokens in the `Access-Token` and `Refresh-Token` headers. */
export function givenPair(request: PlatformRequest) {
  const { data, platform } = request;
  const access = platform.tokens.read(request.header('access-token'));
  const refresh = platform.tokens.read(request.header('refresh-token'), 'refresh');
  const token = access ?? refresh;
  const user = token && data.sessions.get(token.session) && data.users.get(token.sub);
  // Otherwise somebody's access token, with one's own refresh token, would renew the other session.
  const isPair = !access || !refresh || access.session === refresh.session;
  if (!token || !user || !isPair)
    throw new HttpError(401, { code: 'unauthenticated', msg: 'User is not authenticated' });
  return { user, token, hasRefreshToken: refresh !== undefined };
}

/** New tokens for the session of the refresh token, for the client that has started it. */
export function renewedPair(request: PlatformRequest, clientId: unknown): TokenPair {
  const { user, token, hasRefreshToken } = givenPair(request);
  if (!hasRefreshToken) throw new HttpError(401, { code: 'unauthenticated', msg: 'The session has expired' });
  const client = request.data.sessions.get(token.session)?.client_id;
  if (client && client !== clientId) {
    throw new HttpError(401, { code: 'unauthenticated', msg: 'The session belongs to another client' });
  }
  return request.platform.tokens.pair(user, token.session, token.passed_code);
}

/**
 * Returns the tokens in cookies. Scripts in a browser cannot read `set-cookie`, so another header repeats it; the path
 * prevents the browser from sending these cookies with other requests.
 */
export function replyWithPair(request: PlatformRequest, pair: TokenPair) {
  const attributes = 'Path=/authentication/; HttpOnly; SameSite=Strict';
  const cookies = Object.entries(pair).map(([name, token]) => `${name}=${token as string}; ${attributes}`);
  request.replyHeaders['set-cookie'] = cookies;
  request.replyHeaders['x-set-cookie'] = cookies.join(', ');
}
