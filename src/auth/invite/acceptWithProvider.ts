import type { SignInResult } from '../services/onSuccess';
import { socialById } from '../services/registrationEndpoints';
import { RegistrationService } from '../services/RegistrationService';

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
