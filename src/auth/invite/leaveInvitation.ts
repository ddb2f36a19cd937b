import { StackActions } from '@react-navigation/native';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { withBusy } from '@/stores/withBusy';
import { authToWorkspace } from '../entry/accountEntry';

/** Back to the open workspace, or to wherever a launch without the invitation would lead. */
export function leaveInvitation(): void {
  const state = navigationRef.getRootState();
  if (state?.routes.some(({ name }) => name === GeneralScreen.solutionStack)) {
    navigationRef.dispatch({ ...StackActions.pop(), target: state.key });
    return;
  }
  void withBusy(async () => {
    try {
      await authToWorkspace({
        onAccountNotFound: () => navigate(GeneralScreen.accountList, { existingAccountFound: false }),
        onNotAuthorized: () => navigate(GeneralScreen.auth),
      });
    } catch (error) {
      navigate(GeneralScreen.auth);
      throw error;
    }
  });
}
