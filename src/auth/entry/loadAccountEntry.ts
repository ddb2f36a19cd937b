import { AxiosError } from 'axios';

const load = () => import('./accountEntry');
let loading: ReturnType<typeof load> | undefined;

/**
 * Code splitting: nothing here is needed before somebody has signed in. A failed load is reported like a failed
 * request, because it has the same causes; the next call tries again.
 */
export function loadAccountEntry() {
  loading ??= load().catch((error: Error) => {
    loading = undefined;
    throw AxiosError.from(error, AxiosError.ERR_NETWORK);
  });
  return loading;
}
