import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { isServiceFailure } from '@/api/isServiceFailure';
import { startRenewal } from '../services/renewSession';

/**
 * Whether the device has a session that can still be refreshed; refreshes it. Rejects when the service has failed
 * or could not be reached: the session may still be valid.
 */
export async function isAuthorized(): Promise<boolean> {
  try {
    return (await startRenewal()) !== undefined;
  } catch (error) {
    if (isServiceFailure(error)) throw error;
    AccessTokenProviderImplementation.clearAll();
    return false;
  }
}
