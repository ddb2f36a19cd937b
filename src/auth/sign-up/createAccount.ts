import { AccessTokenProviderImplementation, IdentityPlatform } from '@/api/AccessTokenProviderImplementation';
import { AccountEntries } from '@/api/api';
import { sendOnce } from '@/api/sendOnce';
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

/** Whether a former attempt without an answer has created the user: then the password is in force. */
async function hasUser(email: string, password: string, isSocialSetup: boolean): Promise<true | undefined> {
  if (isSocialSetup) {
    const { accessToken, refreshToken } = AccessTokenProviderImplementation;
    const reply = await RegistrationService.social({
      accessToken: accessToken(),
      refreshToken: refreshToken(),
    });
    return reply.signup_draft_token ? undefined : true;
  }
  return (await cognito.loginWithPassword(email, password)) && true;
}

/**
 * Stores the person's details, creates the user and signs in; with a provider, the person is already signed
 * in.
 */
export async function createAccount(
  values: SetupValues,
  { email, token }: { email: string; token: string },
  isSocialSetup = false,
): Promise<void> {
  const names = { first_name: values[SignUpField.fistName], last_name: values[SignUpField.lastName] };
  const password = values[PasswordField.newPassword] ?? '';
  await sendOnce(
    'sign-up',
    {
      async send(): Promise<true> {
        await RegistrationService.signUp(RegistrationPath.updateSignUp, {
          account_name: values[SignUpField.accountName],
          ...names,
          token,
        });
        await RegistrationService.post(RegistrationPath.createUser, {
          ...names,
          token,
          ...(!isSocialSetup && { password }),
        });
        return true;
      },
      findDone: (sent) => hasUser(sent.email, sent.password, isSocialSetup),
    },
    { email, password },
  );
  if (!isSocialSetup) {
    const tokens = await cognito.loginWithPassword(email, password).catch(() => undefined);
    if (!tokens) throw new SignInAfterSetupError('The new user could not sign in');
    await onSuccess(tokens, IdentityPlatform.Cognito);
  }
  await keyValueStore.removeItem(AccountEntries.account);
}
