import { isAxiosError } from 'axios';
import { api } from './api';

/** Whether the REST client has already shown an alert for the failed request. */
export function wasTold(error: unknown): boolean {
  if (!isAxiosError(error) || !error.config || error.config.baseURL !== api.defaults.baseURL) return false;
  const { headers, isSuppressErrorAlert } = error.config;
  // An expired session is told in any case: the member has to sign in again.
  const hasExpired = error.response?.status === 401 && headers.has('Authorization');
  return hasExpired || !isSuppressErrorAlert;
}
