import { navigate } from '@/navigation/navigationRef';
import { resumeRecordForm } from '@/navigation/resumeRecordForm';
import { GeneralScreen, SignUpNavigationScreens } from '@/navigation/routes';
import { getStores } from '@/stores/getStores';
import { handleAccountNavigation, handleUserProfile } from '../entry/accountEntry';
import { AuthService } from '../entry/AuthService';
import { RegistrationService } from '../services/RegistrationService';
import { Auth0Error } from './Auth0Error';

/** Opens the screen for creating a workspace, with a suggested name. */
export async function proposeWorkspace(): Promise<void> {
  const { name } = await RegistrationService.accountName();
  navigate(GeneralScreen.signUp, {
    screen: SignUpNavigationScreens.createAccount,
    params: { accountName: name },
  });
}

/**
 * Continues after every regular sign-in: restores the record form that was open when the session expired;
 * otherwise opens the member's own workspace, the list of workspaces, or the screen for creating one.
 */
export async function enterOwnWorkspace(): Promise<void> {
  const { authenticated, user } = await AuthService.checkUserAuth();
  const workspace = await handleUserProfile(user);
  if (!authenticated) throw new Error(Auth0Error.no_associated_workspace);
  const { accountId, accountList } = getStores().accountStore;
  if (accountList.length === 0) return proposeWorkspace();
  // There is no open workspace after signing out, or after signing in as another user.
  if (accountId && resumeRecordForm()) return undefined;
  if (workspace) return handleAccountNavigation(workspace);
  return navigate(GeneralScreen.accountList);
}
