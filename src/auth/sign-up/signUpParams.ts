import type { SignUpState } from '../services/RegistrationService';

/** The sign-up data that the screens pass on. */
export interface SignUpAccount {
  token: string;
  /** The workspace's name, suggested or typed. */
  accountName?: string;
  email: string;
}

export interface PrimaryInterestsParams {
  account: SignUpAccount;
  /** Typed after the user had been created: to be saved once there is a workspace, which the request needs. */
  names?: { first_name: string; last_name: string };
}

export interface SetupAccountParams {
  account: SignUpAccount;
  /** For a person already signed in with a provider. */
  isSocialSetup?: boolean;
}

export function toSignUpAccount({ token, account_name, email }: SignUpState): SignUpAccount {
  return { token, accountName: account_name, email };
}
