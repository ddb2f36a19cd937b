import { isAxiosError } from 'axios';
import { isAnswerLost } from '@/api/recoveries';
import { sendOnce } from '@/api/sendOnce';
import { PasswordField } from '../forms/PasswordField';
import { cognito } from '../services/cognito';
import { forgetMember } from '../services/forgetMember';
import { RegistrationPath } from '../services/registrationEndpoints';
import { RegistrationService } from '../services/RegistrationService';
import { signInWithNewPassword } from '../services/signInWithNewPassword';
import { findDraftToken } from './providerSignUp';
import { SignUpField } from './SignUpField';

const EXPIRED = 404;
const TAKEN = 409;

export type SetupValues = Record<string, string>;

/** The user was created, but signing in afterwards failed: continue on the sign-in screen. */
export class SignInAfterSetupError extends Error {}

/** The sign-up has expired, or its address has got an account in another way: it starts again on its first page. */
export class SignUpGoneError extends Error {
  readonly isEmailTaken: boolean;
  constructor(isEmailTaken: boolean) {
    super('The sign-up does not exist any more');
    this.isEmailTaken = isEmailTaken;
  }
}

interface SetupOptions {
  isSocialSetup?: boolean;
  /** With which this screen has created the user, if it has: who goes back may type another one. */
  formerPassword?: string;
}

interface Setup {
  password: string;
  /** The user was there already, with the names typed then. */
  hadUser: boolean;
}

/** Whether the user has been created already, in an attempt without an answer or elsewhere. */
async function hasUser(email: string, password: string, isSocialSetup: boolean): Promise<boolean> {
  if (isSocialSetup) return (await findDraftToken()) === undefined;
  return (await cognito.loginWithPassword(email, password)) !== undefined;
}

/**
 * Stores the person's details, creates the user and signs in; with a provider, the person is already signed
 * in.
 */
export async function createAccount(
  values: SetupValues,
  { email, token }: { email: string; token: string },
  { isSocialSetup = false, formerPassword }: SetupOptions = {},
): Promise<Setup> {
  const names = { first_name: values[SignUpField.fistName], last_name: values[SignUpField.lastName] };
  const password = values[PasswordField.newPassword] ?? '';
  let hadUser = false;
  const sentPassword = await sendOnce(
    `sign-up of ${email}`,
    {
      async send() {
        await RegistrationService.post(RegistrationPath.updateSignUp, {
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
      async findDone(sent) {
        hadUser = await hasUser(email, sent.password, isSocialSetup);
        return hadUser ? sent.password : undefined;
      },
      // Signing in changes it.
      change: async (sent) => sent,
      isOnly: true,
    },
    { password },
  ).catch(async (error: unknown) => {
    // The token works once: for whoever went back, or finished the sign-up elsewhere, it is used up.
    if (isAnswerLost(error)) throw error;
    const usedPassword = formerPassword ?? password;
    hadUser = await hasUser(email, usedPassword, isSocialSetup);
    if (hadUser) return usedPassword;
    const status = isAxiosError(error) ? error.response?.status : undefined;
    throw status === EXPIRED || status === TAKEN ? new SignUpGoneError(status === TAKEN) : error;
  });
  if (!isSocialSetup) {
    const isSignedIn = await signInWithNewPassword(email, password, sentPassword).catch(() => false);
    if (!isSignedIn) throw new SignInAfterSetupError('The new user could not sign in');
  }
  // The session of somebody else may have expired on this device. What was kept of the sign-up goes too.
  await forgetMember();
  return { password, hadUser };
}
