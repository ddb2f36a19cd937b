import { isAxiosError } from 'axios';
import { useShowAlert } from '@/ui/hooks/useShowAlert';
import { useTellFailure } from '@/ui/hooks/useTellFailure';
import { isSecondFactorMissing } from './signInAttempt';

/**
 * Shows an alert when signing in with a password has failed. `tellRefusal` handles wrong credentials; when
 * the service fails or cannot be reached, the password may be correct, so there is a different alert.
 */
export function useTellSignInFailure(tellRefusal?: () => void) {
  const { showAlert } = useShowAlert();
  const tellFailure = useTellFailure();
  return (error: unknown) => {
    if (isSecondFactorMissing(error)) return;
    if (!isAxiosError(error) || (error.response?.status ?? 500) < 500) {
      if (tellRefusal) tellRefusal();
      else showAlert(true);
    } else {
      tellFailure(error);
    }
  };
}
