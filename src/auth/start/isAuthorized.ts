import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { LoginServiceImplementation } from '../services/LoginServiceImplementation';

/** Whether the device has a session that can still be refreshed; refreshes it. */
export async function isAuthorized(): Promise<boolean> {
  const refreshToken = AccessTokenProviderImplementation.refreshToken();
  if (!refreshToken || !AccessTokenProviderImplementation.accessToken()) return false;
  try {
    await LoginServiceImplementation.refresh(refreshToken);
    return true;
  } catch {
    return false; // Reported by the client; for the member, it is the same as being signed out.
  }
}
