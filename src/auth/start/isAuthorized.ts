import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { LoginServiceImplementation } from '../services/LoginServiceImplementation';

/** Whether the device holds a session that can still be renewed; renews it. */
export async function isAuthorized(): Promise<boolean> {
  const refreshToken = AccessTokenProviderImplementation.refreshToken();
  if (!refreshToken || !AccessTokenProviderImplementation.accessToken()) return false;
  try {
    await LoginServiceImplementation.refresh(refreshToken);
    return true;
  } catch {
    return false; // Reported by the client; to the member it is a device that is signed out.
  }
}
