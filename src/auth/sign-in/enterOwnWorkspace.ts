import { navigate } from '@/navigation/navigationRef';
import { resumeRecordForm } from '@/navigation/resumeRecordForm';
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

/**
 * Where every plain sign-in leads: back to what the member was typing when the session ended, else into the
 * member's own workspace, to a choice or to a new one.
 */
export async function enterOwnWorkspace(): Promise<void> {
  const { authenticated, user } = await AuthService.checkUserAuth();
  const workspace = await handleUserProfile(user);
  if (!authenticated) throw new Error(Auth0Error.no_associated_workspace);
  const { accountId, accountList } = getStores().accountStore;
  if (accountList.length === 0) return proposeWorkspace();
  // Signing out, or signing in as somebody else, leaves no workspace open.
  if (accountId && resumeRecordForm()) return undefined;
  if (workspace) return handleAccountNavigation(workspace);
  return navigate(GeneralScreen.accountList);
}
