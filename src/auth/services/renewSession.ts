import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { LoginServiceImplementation } from './LoginServiceImplementation';
import type { SignInResult } from './onSuccess';

/** The last one: requests that were sent with the former token may be refused after it too. */
let renewal: { formerToken: string; result: Promise<SignInResult> } | undefined;

/** Exchanges the tokens of the session on this device for new ones. Undefined when there is no session. */
export function startRenewal(): Promise<SignInResult> | undefined {
  const formerToken = AccessTokenProviderImplementation.accessToken();
  const refreshToken = AccessTokenProviderImplementation.refreshToken();
  if (!formerToken || !refreshToken) return undefined;
  const result = LoginServiceImplementation.refresh(refreshToken);
  renewal = { formerToken, result };
  // After a failure, the next refused request tries again.
  result.catch(() => {
    if (renewal?.result === result) renewal = undefined;
  });
  return result;
}

/**
 * Resolves to the access token that replaces a refused one: all requests that were sent with it share one renewal. Undefined
 * when there is none, for instance because the member has signed out. Rejects when the renewal fails.
 */
export async function renewSession(refusedToken: string): Promise<string | undefined> {
  const { accessToken } = AccessTokenProviderImplementation;
  if (renewal?.formerToken !== refusedToken && accessToken() === refusedToken) void startRenewal();
  if (renewal?.formerToken !== refusedToken) return undefined;
  const renewed = await renewal.result;
  // Somebody else may have signed in since.
  return renewed.accessToken === accessToken() ? renewed.accessToken : undefined;
}
