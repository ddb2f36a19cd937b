import { AccountService, type AccountModel } from '@/api/AccountService';
import { AccountEntries } from '@/api/api';
import type { DeepLinkParams } from '@/api/deepLinks';
import { FieldService } from '@/api/FieldService';
import { webSocketClient } from '@/live/webSocketClient';
import { navigate } from '@/navigation/navigationRef';
import { openAboveStart } from '@/navigation/openAboveStart';
import { GeneralScreen, PasswordResetScreens } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { endTemplatePreview } from '@/stores/endTemplatePreview';
import { getStores } from '@/stores/getStores';
import { forgetMember } from '../services/forgetMember';
import { defaultExpiryInfo, PasswordService } from '../services/PasswordService';
import { AuthService, type UserRecord } from './AuthService';
import { handleUserProfileFlow, setDefaultLanguage } from './userProfile';

export async function getAccounts(): Promise<AccountModel[]> {
  const accounts = await AccountService.getAccounts();
  getStores().accountStore.setAccountsList(accounts);
  return accounts;
}

/** Starts to load what the workspace knows of field types; nobody waits for it. */
function fetchFieldsRegistry(): void {
  FieldService.fieldsRegistry().then(
    (registry) => getStores().fieldsRegistryStore.setFieldsRegistry(registry),
    ErrorReportingService.captureException,
  );
}

/** Takes in the signed-in user and the list of workspaces; gives the workspace to enter, if any is named. */
export async function handleUserProfile(
  user: UserRecord | null | undefined,
  workspaceId: string | null = null,
): Promise<string | null> {
  if (!user) return null;
  const held = getStores().memberStore.user;
  // An expired session leaves its member's workspace open: the same member goes on there, nobody else does.
  if (held && held.id !== user.id) await forgetMember();
  else if (!webSocketClient.client) void webSocketClient.initWebSockets();
  await handleUserProfileFlow(user);
  await getAccounts();
  fetchFieldsRegistry();
  return workspaceId || user.default_account || null;
}

/** Every way into a workspace ends here. `urlParams`: the link to follow once the workspace is loaded. */
export async function handleAccountNavigation(slug: string, urlParams?: DeepLinkParams): Promise<void> {
  const expiry = { ...defaultExpiryInfo, ...(await PasswordService.shouldResetPassword(slug)) };
  if (expiry.should_change_password) {
    const params = { account_slug: slug, urlParams, ...expiry };
    navigate(GeneralScreen.resetPassword, { screen: PasswordResetScreens.resetPassword, params });
    return;
  }
  // Written here too, and waited for: the store does so only when the workspace changes, and the next request
  // must name this one.
  await endTemplatePreview();
  await keyValueStore.setItem(AccountEntries.account, slug);
  const { user } = await AuthService.checkUserAuth();
  // This empties the stores: not before the loading screen is about to cover what shows them.
  await getStores().accountStore.setAccountId(slug);
  await handleUserProfileFlow(user);
  openAboveStart(GeneralScreen.progressCircle, urlParams);
}

interface WorkspaceOptions {
  workspaceId?: string | null;
  onAccountNotFound?: () => void;
  onNotAuthorized?: () => void;
}

/** Enters the workspace named, or the member's own default. */
export async function authToWorkspace(options: WorkspaceOptions): Promise<void> {
  const { workspaceId, onAccountNotFound, onNotAuthorized } = options;
  const { authenticated, user } = await AuthService.checkUserAuth();
  if (!authenticated) return onNotAuthorized?.();
  const slug = await handleUserProfile(user, workspaceId);
  if (slug && getStores().accountStore.hasAccount(slug)) return handleAccountNavigation(slug);
  return onAccountNotFound?.();
}

/** After a new workspace was made. */
export async function handleOneAccount(): Promise<void> {
  const accounts = await getAccounts();
  const [only] = accounts;
  if (!only || accounts.length > 1) return navigate(GeneralScreen.accountList);
  await setDefaultLanguage();
  fetchFieldsRegistry();
  return handleAccountNavigation(only.slug);
}
