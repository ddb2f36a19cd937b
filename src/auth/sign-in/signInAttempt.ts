import { isAxiosError } from 'axios';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { MFA_REQUIRED_ERROR } from '@/api/responseStep';
import { withBusy } from '@/stores/withBusy';

/** The workspace demands a second factor that the member has not set up: the request's own alert says so. */
export function isSecondFactorMissing(error: unknown): boolean {
  return isAxiosError(error) && error.response?.data === MFA_REQUIRED_ERROR;
}

/** Runs an attempt to sign in; a failed one leaves no tokens, and `tellFailure` says what to do next. */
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
