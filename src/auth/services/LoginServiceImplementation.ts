import { CanceledError } from 'axios';
import { AccessTokenProviderImplementation, IdentityPlatform } from '@/api/AccessTokenProviderImplementation';
import { AccountEntries } from '@/api/api';
import { NotificationService } from '@/api/NotificationService';
import { webSocketClient } from '@/live/webSocketClient';
import { database } from '@/platform/database/database';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { getStores } from '@/stores/getStores';
import { finishTurns } from '@/utils/inTurn';
import { auth0 } from './auth0';
import { cognito } from './cognito';
import { forgetMember } from './forgetMember';
import { onSuccess, type SignInResult } from './onSuccess';
import { Social } from './registrationEndpoints';

async function loginWithProvider(provider: string, social?: Social, clientId?: string) {
  const tokens = await cognito.authorize(provider, clientId);
  return tokens && onSuccess(tokens, IdentityPlatform.Cognito, social);
}

/** These return undefined when the member cancelled on the provider's page. */
export const LoginServiceImplementation = {
  googleLogin: () => loginWithProvider('Google', Social.google),
  microsoftLogin: () => loginWithProvider('windowslive', Social.office),
  appleLogin: () => loginWithProvider('SignInWithApple', Social.apple),
  ssoLogin: (organizationId: string, clientId: string) =>
    loginWithProvider(organizationId, undefined, clientId),

  /** Refreshes the session's tokens; rejects when the session has ended. */
  async refresh(refreshToken: string): Promise<SignInResult> {
    const platform = AccessTokenProviderImplementation.identityPlatform() || IdentityPlatform.Auth0;
    const tokens =
      platform === IdentityPlatform.Cognito
        ? await cognito.refresh(refreshToken)
        : { refreshToken: '', ...(await auth0.refresh(refreshToken)) };
    // Who has signed out in the meantime stays signed out.
    if (AccessTokenProviderImplementation.refreshToken() !== refreshToken) throw new CanceledError();
    const clientId = AccessTokenProviderImplementation.customClientId();
    const result = await onSuccess({ ...tokens, clientId }, platform);
    void webSocketClient.resetWs(); // The same member continues in the same workspace.
    return result;
  },

  /** Deletes all of the member's data on the device. The caller navigates to the next screen. */
  async logout(): Promise<void> {
    await finishTurns();
    const workspace = await keyValueStore.getItem(AccountEntries.account);
    getStores().appStore.abortController?.abort();
    // This request needs the token: clear the tokens after it.
    await unregisterDevice(workspace);
    const refreshToken = AccessTokenProviderImplementation.refreshToken();
    // Not awaited: if the app is closed in the meantime, the member must already be signed out.
    if (refreshToken) void cognito.revoke(refreshToken);

    AccessTokenProviderImplementation.clearAll();
    await forgetMember();
    await database.unsafeResetDatabase();
    await ErrorReportingService.setUser();
  },
};

async function unregisterDevice(workspace: string | null): Promise<void> {
  const token = getStores().notificationStore.FCMToken;
  if (!workspace || !token) return;
  try {
    await NotificationService.unRegisterDevice(token, workspace);
  } catch (error) {
    void ErrorReportingService.captureException(error);
  }
}
