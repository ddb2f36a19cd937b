import { openAboveStart } from '@/navigation/openAboveStart';
import { GeneralScreen } from '@/navigation/routes';
import type { InviteParams } from '../authRoutes';
import { authToWorkspace } from '../entry/accountEntry';
import { forgetAcceptance } from './acceptance';
import { tellInvitationGone } from './tellInvitationGone';

/**
 * Continues after an invitation: opens the workspace of the accepted one, else the member's own, else the list of
 * workspaces or the sign-in screen.
 */
export async function enterWorkspace(accepted?: InviteParams): Promise<void> {
  await authToWorkspace({
    workspaceId: accepted?.invite.account.slug,
    onAccountNotFound() {
      openAboveStart(GeneralScreen.accountList);
      if (accepted) tellInvitationGone();
    },
    onNotAuthorized: () => openAboveStart(GeneralScreen.auth),
  });
  if (accepted) forgetAcceptance(accepted.token);
}
