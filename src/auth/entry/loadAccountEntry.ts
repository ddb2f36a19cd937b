import { AxiosError } from 'axios';

let loading: Promise<typeof import('./accountEntry')> | undefined;

/**
 * Code splitting: nothing here is needed before somebody has signed in. A failed load is reported like a failed
 * request, because it has the same causes; the next call tries again.
 */
export function loadAccountEntry() {
  loading ??= import('./accountEntry').catch((error: Error) => {
    loading = undefined;
    throw AxiosError.from(error, AxiosError.ERR_NETWORK);
  });
  return loading;
}
