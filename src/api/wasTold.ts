import { isAxiosError } from 'axios';
import { api } from './api';

/** Whether the REST client has already shown an alert for the failed request. */
export function wasTold(error: unknown): boolean {
  if (!isAxiosError(error) || error.config?.baseURL !== api.defaults.baseURL) return false;
  return !error.config?.isSuppressErrorAlert;
}
