import { isAnswerLost } from '@/api/recoveries';
import { wasTold } from '@/api/wasTold';
import { useShowAlert } from '@/ui/hooks/useShowAlert';
import { useTellFailure } from '@/ui/hooks/useTellFailure';
import { isSecondFactorMissing, SignInRefusal } from './signInAttempt';

/** Only an answer of the identity and login services can mean a wrong password. */
function isRefusal(error: unknown): boolean {
  if (error instanceof SignInRefusal) return true;
  return !isAnswerLost(error) && !wasTold(error);
}

/**
 * Shows an alert when signing in with a password or a code has failed. `tellRefusal` handles wrong ones; after any other
 * failure the password may be correct, so there is a different alert.
 */
export function useTellSignInFailure(tellRefusal?: () => void) {
  const { showAlert } = useShowAlert();
  const tellFailure = useTellFailure();
  return (error: unknown) => {
    if (isSecondFactorMissing(error)) return;
    if (!isRefusal(error)) tellFailure(error);
    else if (tellRefusal) tellRefusal();
    else showAlert(true);
  };
}
