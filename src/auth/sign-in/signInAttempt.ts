import { isAxiosError } from 'axios';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { MFA_REQUIRED_ERROR } from '@/api/responseStep';
import { withBusy } from '@/stores/withBusy';

/**
 * The workspace requires two-factor authentication, which the member has not set up: the request's own alert
 * explains it.
 */
export function isSecondFactorMissing(error: unknown): boolean {
  return isAxiosError(error) && error.response?.data === MFA_REQUIRED_ERROR;
}

/** The identity service does not accept the credentials. */
export class SignInRefusal extends Error {}

/** Runs a sign-in attempt; on failure, deletes the tokens and calls `tellFailure`. */
export async function signInAttempt(
  attempt: () => Promise<void>,
  tellFailure: (error: unknown) => void,
): Promise<void> {
  await withBusy(async () => {
    try {
      await attempt();
    } catch (error) {
      AccessTokenProviderImplementation.clearAll();
      if (!isSecondFactorMissing(error)) tellFailure(error);
    }
  });
}
