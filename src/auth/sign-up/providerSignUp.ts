import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { secureStore } from '@/platform/secureStore';
import { RegistrationPath } from '../services/registrationEndpoints';
import { RegistrationService } from '../services/RegistrationService';
import { providerSignUpKey } from '../services/tokenKey';
import { type SetupAccountParams, toSignUpAccount } from './signUpParams';

/** Asks the platform for the sign-up of whoever is signed in with a provider; undefined when they have a user already. */
export async function findDraftToken(): Promise<string | undefined> {
  const { accessToken, refreshToken } = AccessTokenProviderImplementation;
  const tokens = { accessToken: accessToken(), refreshToken: refreshToken() };
  return (await RegistrationService.social(tokens)).signup_draft_token || undefined;
}

/** The parameters of the setup screen, to which a launch leads back from now on. */
export async function takeUpProviderSignUp(token: string): Promise<SetupAccountParams> {
  const state = await RegistrationService.signUp(RegistrationPath.getSignUpState, { token });
  await secureStore.setItem(providerSignUpKey, 'true');
  return { account: toSignUpAccount(state), isSocialSetup: true };
}

/** For a launch with a session: it may belong to somebody who has not finished signing up, and so has no user yet. */
export async function findProviderSignUp(): Promise<SetupAccountParams | undefined> {
  if (!(await secureStore.getItem(providerSignUpKey))) return undefined;
  const token = await findDraftToken();
  if (token) return takeUpProviderSignUp(token);
  await secureStore.removeItem(providerSignUpKey);
  return undefined;
}
