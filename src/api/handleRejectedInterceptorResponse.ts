import axios, { CanceledError, type AxiosError, type AxiosResponse } from 'axios';
import { refuseWebPage } from './api';

const TRIES = 4;

/**
 * Retries a failed GET request up to four times with increasing delays. Returns the first successful response;
 * otherwise shows the alert and throws the original error.
 */
export async function handleRejectedInterceptorResponse(
  failure: AxiosError,
  showServerAlert: () => void,
): Promise<AxiosResponse> {
  const { config } = failure;
  if (config?.method?.toUpperCase() === 'GET') {
    for (let count = 1; count <= TRIES; count += 1) {
      await new Promise((resolve) => setTimeout(resolve, count * 1000));
      // The request was cancelled, for instance because the member left the workspace.
      if (config.signal?.aborted) throw new CanceledError(undefined, config);
      try {
        // Not through `api`: its interceptors would report and alert each retry.
        return refuseWebPage(await axios.request(config));
      } catch (error) {
        if (axios.isCancel(error)) throw error;
      }
    }
  }
  showServerAlert();
  throw failure;
}
