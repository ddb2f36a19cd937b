import { AxiosError } from 'axios';

/**
 * Code splitting: nothing here is needed before somebody has signed in. A failed load is reported like a failed
 * request, because it has the same causes.
 */
export async function loadAccountEntry() {
  try {
    return await import('./accountEntry');
  } catch (error) {
    throw AxiosError.from(error as Error, AxiosError.ERR_NETWORK);
  }
}
