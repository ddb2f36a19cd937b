import { openAboveStart } from '@/navigation/openAboveStart';
import { GeneralScreen } from '@/navigation/routes';
import { authToWorkspace } from '../entry/accountEntry';

/**
 * Continues after an invitation: opens the given workspace, else the member's own, else the list of
 * workspaces or the sign-in screen.
 */
export function enterWorkspace(workspaceId?: string): Promise<void> {
  return authToWorkspace({
    workspaceId,
    onAccountNotFound: () => openAboveStart(GeneralScreen.accountList),
    onNotAuthorized: () => openAboveStart(GeneralScreen.auth),
  });
}
