import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { LoginServiceImplementation } from '../services/LoginServiceImplementation';
import type { SSOConfig } from '../services/RegistrationService';

/**
 * Signs in on the workspace's own page; the sign-in screen completes it. Does nothing when the member
 * cancels.
 */
export async function loginWithWorkspace({ organizationId, mobile_client_id }: SSOConfig): Promise<void> {
  const loginResponse = await LoginServiceImplementation.ssoLogin(organizationId, mobile_client_id);
  if (loginResponse) navigate(GeneralScreen.auth, { loginResponse });
}
