import {
  AccessTokenProviderImplementation,
  type IdentityPlatform,
} from '@/api/AccessTokenProviderImplementation';
import { webSocketClient } from '@/live/webSocketClient';
import type { TokenPair } from './getTokensFromResponse';
import type { Social } from './registrationEndpoints';

export interface SignInResult extends TokenPair {
  /** Set only after signing in with a provider. */
  authMethod?: Social;
}

/**
 * Stores the tokens of a sign-in, and closes the WebSocket: its workspace may belong to another member, so
 * reconnect only once the app knows who has signed in.
 */
export async function onSuccess(
  { accessToken, refreshToken, clientId }: TokenPair,
  identityPlatform: IdentityPlatform,
  social?: Social,
): Promise<SignInResult> {
  const { clearCustomClientId, setCustomClientId } = AccessTokenProviderImplementation;
  await Promise.all([
    // That of an earlier session would make every refresh of this one fail.
    clientId ? setCustomClientId(clientId) : clearCustomClientId(),
    AccessTokenProviderImplementation.setAccessToken(accessToken),
    AccessTokenProviderImplementation.setIdentityPlatform(identityPlatform),
    AccessTokenProviderImplementation.setRefreshToken(refreshToken),
  ]);
  webSocketClient.close();
  return { accessToken, refreshToken, clientId, authMethod: social };
}
