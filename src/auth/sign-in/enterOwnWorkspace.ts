import { navigate } from '@/navigation/navigationRef';
import { GeneralScreen, SignUpNavigationScreens } from '@/navigation/routes';
import { getStores } from '@/stores/getStores';
import { handleAccountNavigation, handleUserProfile } from '../entry/accountEntry';
import { AuthService } from '../entry/AuthService';
import { RegistrationService } from '../services/RegistrationService';
import { Auth0Error } from './Auth0Error';

/** Opens the screen on which a member names a new workspace. */
export async function proposeWorkspace(): Promise<void> {
  const { name } = await RegistrationService.accountName();
  navigate(GeneralScreen.signUp, {
    screen: SignUpNavigationScreens.createAccount,
    params: { accountName: name },
  });
}

/** Where every plain sign-in leads: into the member's own workspace, else to a choice or to a new one. */
export async function enterOwnWorkspace(): Promise<void> {
  const { authenticated, user } = await AuthService.checkUserAuth();
  const workspace = await handleUserProfile(user);
  if (!authenticated) throw new Error(Auth0Error.no_associated_workspace);
  if (getStores().accountStore.accountList.length === 0) return proposeWorkspace();
  if (workspace) return handleAccountNavigation(workspace);
  return navigate(GeneralScreen.accountList);
}
