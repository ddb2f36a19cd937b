import { AccessTokenProviderImplementation, IdentityPlatform } from '@/api/AccessTokenProviderImplementation';
import { AccountEntries } from '@/api/api';
import { NotificationService } from '@/api/NotificationService';
import { webSocketClient } from '@/live/webSocketClient';
import { database } from '@/platform/database/database';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { secureStore } from '@/platform/secureStore';
import { endTemplatePreview } from '@/stores/endTemplatePreview';
import { forgetWorkspace } from '@/stores/forgetWorkspace';
import { getStores } from '@/stores/getStores';
import { auth0 } from './auth0';
import { cognito } from './cognito';
import { onSuccess, type SignInResult } from './onSuccess';
import { Social } from './registrationEndpoints';
import { tokenKey } from './tokenKey';

async function loginWithProvider(provider: string, social?: Social, clientId?: string) {
  const tokens = await cognito.authorize(provider, clientId);
  return tokens && onSuccess(tokens, IdentityPlatform.Cognito, social);
}

/** The operations give nothing when the member has turned back on the provider's page. */
export const LoginServiceImplementation = {
  googleLogin: () => loginWithProvider('Google', Social.google),
  microsoftLogin: () => loginWithProvider('windowslive', Social.office),
  appleLogin: () => loginWithProvider('SignInWithApple', Social.apple),
  ssoLogin: (organizationId: string, clientId: string) =>
    loginWithProvider(organizationId, undefined, clientId),

  /** Exchanges the session's tokens for new ones; fails when the session has ended. */
  async refresh(refreshToken: string): Promise<SignInResult> {
    if (AccessTokenProviderImplementation.identityPlatform() === IdentityPlatform.Cognito) {
      return onSuccess(await cognito.refresh(refreshToken), IdentityPlatform.Cognito);
    }
    const tokens = await auth0.refresh(refreshToken);
    return onSuccess({ refreshToken: '', ...tokens }, IdentityPlatform.Auth0);
  },

  /** Leaves nothing of the member on the device. Where the app goes then is the caller's. */
  async logout(): Promise<void> {
    const { accountStore, appStore } = getStores();
    const workspace = await keyValueStore.getItem(AccountEntries.account);
    appStore.abortController?.abort();
    // It proves by the token who asks, so the tokens go afterwards.
    await unregisterDevice(workspace);
    const refreshToken = AccessTokenProviderImplementation.refreshToken();
    // Nobody waits for the answer: who closes the app meanwhile must find it signed out.
    if (refreshToken) void cognito.revoke(refreshToken);

    AccessTokenProviderImplementation.clearAll();
    await accountStore.setAccountId('');
    await endTemplatePreview();
    await forgetEntries();
    forgetMember();
    await database.unsafeResetDatabase();
    await ErrorReportingService.setUser();
    webSocketClient.close();
    webSocketClient.clearPendingMessages();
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

async function forgetEntries(): Promise<void> {
  const removals = [keyValueStore.removeItem(AccountEntries.account), secureStore.removeItem(tokenKey)];
  const results = await Promise.allSettled(removals);
  for (const result of results) {
    if (result.status === 'rejected') void ErrorReportingService.captureException(result.reason);
  }
}

function forgetMember(): void {
  const { accountStore, localStorageStore, memberStore } = getStores();
  forgetWorkspace();
  accountStore.setAccountsList([]);
  accountStore.handleModal(false);
  memberStore.setUser(undefined);
  memberStore.updateCurrentUserProfileInformation(undefined);
  void localStorageStore.forgetHistory();
}
