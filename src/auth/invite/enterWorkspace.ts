import { openAboveStart } from '@/navigation/openAboveStart';
import { GeneralScreen } from '@/navigation/routes';
import { authToWorkspace } from '../entry/accountEntry';
import { tellInvitationGone } from './tellInvitationGone';

/**
 * Continues after an invitation: opens the given workspace, else the member's own, else the list of
 * workspaces or the sign-in screen.
 */
export function enterWorkspace(workspaceId?: string): Promise<void> {
  return authToWorkspace({
    workspaceId,
    onAccountNotFound() {
      openAboveStart(GeneralScreen.accountList);
      if (workspaceId) tellInvitationGone();
    },
    onNotAuthorized: () => openAboveStart(GeneralScreen.auth),
  });
}
