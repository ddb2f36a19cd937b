import { IdentityPlatform } from '@/api/AccessTokenProviderImplementation';
import { AccountEntries } from '@/api/api';
import { keyValueStore } from '@/platform/keyValueStore';
import { PasswordField } from '../forms/PasswordField';
import { cognito } from '../services/cognito';
import { onSuccess } from '../services/onSuccess';
import { RegistrationPath } from '../services/registrationEndpoints';
import { RegistrationService } from '../services/RegistrationService';
import { SignUpField } from './SignUpField';

export type SetupValues = Record<string, string>;

/** The user was created, but signing in afterwards failed: continue on the sign-in screen. */
export class SignInAfterSetupError extends Error {}

/**
 * Stores the person's details, creates the user and signs in; with a provider, the person is already signed
 * in.
 */
export async function createAccount(
  values: SetupValues,
  token: string,
  isSocialSetup = false,
): Promise<void> {
  const names = { first_name: values[SignUpField.fistName], last_name: values[SignUpField.lastName] };
  const password = values[PasswordField.newPassword] ?? '';
  const { email } = await RegistrationService.signUp(RegistrationPath.updateSignUp, {
    account_name: values[SignUpField.accountName],
    ...names,
    token,
  });
  await RegistrationService.post(RegistrationPath.createUser, {
    ...names,
    token,
    ...(!isSocialSetup && { password }),
  });
  if (!isSocialSetup) {
    const tokens = await cognito.loginWithPassword(email, password).catch(() => undefined);
    if (!tokens) throw new SignInAfterSetupError('The new user could not sign in');
    await onSuccess(tokens, IdentityPlatform.Cognito);
  }
  await keyValueStore.removeItem(AccountEntries.account);
}
