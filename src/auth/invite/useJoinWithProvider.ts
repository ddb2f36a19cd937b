/*
 * Wraps a join step so that it runs under withBusy with a provider's sign-in result, and a failure
 * is told instead of thrown.
 */
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { withBusy } from '@/stores/withBusy';
import type { SignInResult } from '../services/onSuccess';
import { useTellProviderFailure } from '../sign-in/useTellProviderFailure';
import { InvitationGoneError } from './acceptance';
import { tellInvitationGone } from './tellInvitationGone';

/** Accepts an invitation after signing in with a provider. After a failure, nobody is signed in. */
export function useJoinWithProvider(join: (result: SignInResult) => Promise<void>) {
  const tellProviderFailure = useTellProviderFailure();
  return (result: SignInResult) =>
    withBusy(async () => {
      try {
        await join(result);
      } catch (error) {
        // Runs for either kind of error and before the message, so that tokens stored before the
        // failure do not outlast it.
        AccessTokenProviderImplementation.clearAll();
        if (error instanceof InvitationGoneError) tellInvitationGone();
        else tellProviderFailure(error);
      }
    });
}
