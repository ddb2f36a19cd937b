import { IdentityPlatform } from '@/api/AccessTokenProviderImplementation';
import { UserProfileService } from '@/api/UserProfileService';
import { cognito } from './cognito';
import { onSuccess } from './onSuccess';

/**
 * Signs in somebody whose account has just been created. Resolves to false when the password is refused.
 *
 * @param sentPassword with which an attempt without an answer may have created it, before another password was typed
 */
export async function signInWithNewPassword(
  email: string,
  password: string,
  sentPassword = password,
): Promise<boolean> {
  const tokens = await cognito.loginWithPassword(email, password);
  if (tokens) {
    await onSuccess(tokens, IdentityPlatform.Cognito);
    return true;
  }
  const former = sentPassword === password ? undefined : await cognito.loginWithPassword(email, sentPassword);
  if (!former) return false;
  await onSuccess(former, IdentityPlatform.Cognito);
  await UserProfileService.changePassword(password, password, sentPassword);
  return true;
}
