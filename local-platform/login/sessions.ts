import { newId } from '../data/ids.ts';
import { stampTime } from '../data/times.ts';
import type { User } from '../data/types.ts';
import { HttpError } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { TokenPair } from './Tokens.ts';

/** The code that every authenticator app shows here. */
export const AUTHENTICATOR_CODE = '123456';

/** Starts a sign-in of a user, on the browser and device that the request comes from. */
export function startSession(request: PlatformRequest, user: User, client: string | null = null): TokenPair {
  const agent = request.header('user-agent') ?? '';
  const session = request.data.sessions.put({
    id: newId(),
    user: user.id,
    browser: /Firefox|Edg|Chrome|Safari/.exec(agent)?.[0] ?? 'KavroPlenx',
    operation_system: /Android|iPhone|iPad|Windows|Mac OS|Linux/.exec(agent)?.[0] ?? 'Unknown',
    ip_address: request.header('x-forwarded-for') ?? '127.0.0.1',
    location: 'Local network',
    datetime: stampTime(),
    client_id: client,
  });
  return request.platform.tokens.pair(user, session.id);
}

/** The user of the pair that the request carries in its `Access-Token` and `Refresh-Token`. */
export function givenPair(request: PlatformRequest) {
  const { data, platform } = request;
  const access = platform.tokens.read(request.header('access-token'));
  const refresh = platform.tokens.read(request.header('refresh-token'), 'refresh');
  const token = access ?? refresh;
  const user = token && data.sessions.get(token.session) && data.users.get(token.sub);
  if (!token || !user)
    throw new HttpError(401, { code: 'unauthenticated', msg: 'User is not authenticated' });
  return { user, token, hasRefreshToken: refresh !== undefined };
}

/**
 * Hands a pair out in cookies. Scripts in a browser never see `set-cookie`, so a readable header repeats it;
 * the path keeps the browser from sending these cookies anywhere else.
 */
export function replyWithPair(request: PlatformRequest, pair: TokenPair) {
  const attributes = 'Path=/authentication/; HttpOnly; SameSite=Strict';
  const cookies = Object.entries(pair).map(([name, token]) => `${name}=${token as string}; ${attributes}`);
  request.replyHeaders['set-cookie'] = cookies;
  request.replyHeaders['x-set-cookie'] = cookies.join(', ');
}
