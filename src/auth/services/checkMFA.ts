import { isAxiosError } from 'axios';
import { AccessTokenProviderImplementation, IdentityPlatform } from '@/api/AccessTokenProviderImplementation';
import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { onSuccess, type SignInResult } from './onSuccess';
import { type CompletionReply, RegistrationService } from './RegistrationService';

const SOFTWARE_TOKEN_MFA = 'SOFTWARE_TOKEN_MFA';

/** Leads on into a workspace. */
export type SignInContinuation = (reply?: CompletionReply) => Promise<void> | void;

export interface CheckMFAParams {
  callback: SignInContinuation;
  accessToken: string;
  refreshToken: string;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    checkMFA: CheckMFAParams;
  }
}

/** Whether the service wants the code of an authenticator app before it goes on. */
export function asksForCode(error: unknown): boolean {
  return isAxiosError(error) && error.response?.data?.meta?.challengeName === SOFTWARE_TOKEN_MFA;
}

/**
 * Every sign-in ends here: the platform completes it, and the continuation runs; or it asks for a code, and the
 * code screen goes on. `action` takes the place of the completion where an invitation is accepted.
 */
export async function checkMFA(
  result: SignInResult,
  callback: SignInContinuation,
  action?: () => Promise<void>,
): Promise<void> {
  const { accessToken, refreshToken } = result;
  let reply: CompletionReply | undefined;
  try {
    if (action) await action();
    else reply = await RegistrationService.social(result);
  } catch (error) {
    if (!asksForCode(error)) throw error;
    forgetUnproven(accessToken);
    navigate(GeneralScreen.checkMFA, { callback, accessToken, refreshToken });
    return;
  }
  await onSuccess(result, IdentityPlatform.Cognito);
  await callback(reply);
}

/** A provider's tokens are kept before the code is asked for: without it the next launch must not use them. */
function forgetUnproven(accessToken: string): void {
  if (AccessTokenProviderImplementation.accessToken() !== accessToken) return;
  AccessTokenProviderImplementation.clearAccessToken();
  AccessTokenProviderImplementation.clearRefreshToken();
}
