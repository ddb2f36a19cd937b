import type { SignUpState } from '../services/RegistrationService';

/** The sign-up as its screens hand it on. */
export interface SignUpAccount {
  token: string;
  /** The workspace's name, proposed or chosen. */
  accountName?: string;
  email: string;
}

export interface SetupAccountParams {
  account: SignUpAccount;
  /** For a person whom a provider has signed in already. */
  isSocialSetup?: boolean;
}

export function toSignUpAccount({ token, account_name, email }: SignUpState): SignUpAccount {
  return { token, accountName: account_name, email };
}
