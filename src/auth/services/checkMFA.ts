import { AccessTokenProviderImplementation, IdentityPlatform } from '@/api/AccessTokenProviderImplementation';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { asksForCode } from './asksForCode';
import type { TokenPair } from './getTokensFromResponse';
import { onSuccess, type SignInResult } from './onSuccess';
import { type CompletionReply, RegistrationService } from './RegistrationService';

/** Continues to a workspace after signing in. */
export type SignInContinuation = (reply?: CompletionReply) => Promise<void> | void;

export interface CheckMFAParams extends TokenPair {
  callback: SignInContinuation;
}

/**
 * The last step of every sign-in: the platform completes it and the continuation runs, or it requires a code,
 * and the code screen continues. To accept an invitation, `action` replaces the completion.
 */
export async function checkMFA(
  result: SignInResult,
  callback: SignInContinuation,
  action?: () => Promise<void>,
): Promise<void> {
  const { accessToken, refreshToken, clientId } = result;
  let reply: CompletionReply | undefined;
  try {
    if (action) await action();
    else reply = await RegistrationService.social(result);
  } catch (error) {
    if (!asksForCode(error)) throw error;
    forgetUnproven(accessToken);
    navigate(GeneralScreen.checkMFA, { callback, accessToken, refreshToken, clientId });
    return;
  }
  await onSuccess(result, IdentityPlatform.Cognito);
  await callback(reply);
}

/**
 * A provider's tokens are stored before the second factor is checked: delete them, so that the next launch
 * cannot sign in without the code.
 */
function forgetUnproven(accessToken: string): void {
  if (AccessTokenProviderImplementation.accessToken() !== accessToken) return;
  AccessTokenProviderImplementation.clearAccessToken();
  AccessTokenProviderImplementation.clearRefreshToken();
}
