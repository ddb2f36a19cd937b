import type { SignInResult } from '../services/onSuccess';
import { socialById } from '../services/registrationEndpoints';
import { RegistrationService } from '../services/RegistrationService';
import { InvitationGoneError } from './acceptance';

const DEFAULT_METHOD = 1;

/** Accepts the invitation with a provider's tokens. */
export function acceptWithProvider(token: string, result: SignInResult): Promise<void> {
  const { accessToken, refreshToken, authMethod } = result;
  const method = (authMethod && socialById[authMethod]) ?? DEFAULT_METHOD;
  return RegistrationService.AcceptInviteSocial(
    token,
    { accessToken, refreshToken: refreshToken ?? '' },
    method,
  );
}

/** Signs in with a provider when the invitation is gone: whoever has accepted it has a user. */
export async function completeWithProvider(result: SignInResult): Promise<void> {
  const { signup_draft_token } = await RegistrationService.social(result);
  if (signup_draft_token) throw new InvitationGoneError();
}
