import { isAxiosError } from 'axios';

const TIMEOUT = 408;
const TOO_MANY_REQUESTS = 429;

/**
 * Whether the service could not be reached, has failed or has sent something else than an answer, so that the same
 * request may succeed later.
 */
export function isServiceFailure(error: unknown): boolean {
  if (!isAxiosError(error)) return false;
  const status = error.response?.status ?? 500;
  return status < 400 || status >= 500 || status === TIMEOUT || status === TOO_MANY_REQUESTS;
}
