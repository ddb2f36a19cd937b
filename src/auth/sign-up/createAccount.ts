import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { AccountEntries } from '@/api/api';
import { sendOnce } from '@/api/sendOnce';
import { keyValueStore } from '@/platform/keyValueStore';
import { PasswordField } from '../forms/PasswordField';
import { cognito } from '../services/cognito';
import { RegistrationPath } from '../services/registrationEndpoints';
import { RegistrationService } from '../services/RegistrationService';
import { signInWithNewPassword } from '../services/signInWithNewPassword';
import { SignUpField } from './SignUpField';

export type SetupValues = Record<string, string>;

/** The user was created, but signing in afterwards failed: continue on the sign-in screen. */
export class SignInAfterSetupError extends Error {}

/** Whether a former attempt without an answer has created the user: then its password is in force. */
async function hasUser(email: string, password: string, isSocialSetup: boolean): Promise<boolean> {
  if (!isSocialSetup) return (await cognito.loginWithPassword(email, password)) !== undefined;
  const { accessToken, refreshToken } = AccessTokenProviderImplementation;
  const tokens = { accessToken: accessToken(), refreshToken: refreshToken() };
  return !(await RegistrationService.social(tokens)).signup_draft_token;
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
  const sentPassword = await sendOnce(
    `sign-up of ${email}`,
    {
      async send() {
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
        return password;
      },
      findDone: async (sent) =>
        (await hasUser(email, sent.password, isSocialSetup)) ? sent.password : undefined,
      // Signing in changes it.
      change: async (sent) => sent,
      isOnly: true,
    },
    { password },
  );
  if (!isSocialSetup) {
    const isSignedIn = await signInWithNewPassword(email, password, sentPassword).catch(() => false);
    if (!isSignedIn) throw new SignInAfterSetupError('The new user could not sign in');
  }
  await keyValueStore.removeItem(AccountEntries.account);
}
