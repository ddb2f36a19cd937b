import { openAboveStart } from '@/navigation/openAboveStart';
import { GeneralScreen } from '@/navigation/routes';
import { authToWorkspace } from '../entry/accountEntry';

/** Leads on from an invitation: into the workspace named, else the member's own, else to a choice or the sign-in. */
export function enterWorkspace(workspaceId?: string): Promise<void> {
  return authToWorkspace({
    workspaceId,
    onAccountNotFound: () => openAboveStart(GeneralScreen.accountList),
    onNotAuthorized: () => openAboveStart(GeneralScreen.auth),
  });
}
