import { isAxiosError } from 'axios';
import { api } from '@/api/api';
import { useShowAlert } from '@/ui/hooks/useShowAlert';
import { useTellFailure } from '../forms/useTellFailure';
import { isSecondFactorMissing } from './signInAttempt';

/**
 * Tells why signing in with a password came to nothing. `tellRefusal` speaks for the wrong password; a
 * service that fails or cannot be reached says nothing about the password and gets its own alert.
 */
export function useTellSignInFailure(tellRefusal?: () => void) {
  const { showAlert } = useShowAlert();
  const tellFailure = useTellFailure();
  return (error: unknown) => {
    if (isSecondFactorMissing(error)) return;
    if (!isAxiosError(error) || (error.response?.status ?? 500) < 500) {
      if (tellRefusal) tellRefusal();
      else showAlert(true);
    } else if (error.config?.baseURL !== api.defaults.baseURL) {
      // Failures of the REST API have had their alert already.
      tellFailure(error);
    }
  };
}
