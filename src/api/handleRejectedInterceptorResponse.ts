import axios, { CanceledError, type AxiosError, type AxiosResponse } from 'axios';

const TRIES = 4;

/**
 * Sends a failed read again, up to four times and each time later; gives the answer of the first try that
 * succeeds. Otherwise shows the alert and fails with the failure received.
 */
export async function handleRejectedInterceptorResponse(
  failure: AxiosError,
  showServerAlert: () => void,
): Promise<AxiosResponse> {
  const { config } = failure;
  if (config?.method?.toUpperCase() === 'GET') {
    for (let count = 1; count <= TRIES; count += 1) {
      await new Promise((resolve) => setTimeout(resolve, count * 1000));
      // The member may have left the workspace meanwhile: nobody waits for this answer any more.
      if (config.signal?.aborted) throw new CanceledError(undefined, config);
      try {
        return await axios.request(config); // Not through `api`: its steps would report and alert each try.
      } catch (error) {
        if (axios.isCancel(error)) throw error;
      }
    }
  }
  showServerAlert();
  throw failure;
}
