import { StackActions } from '@react-navigation/native';
import { navigationRef } from '@/navigation/navigationRef';
import { openAboveStart } from '@/navigation/openAboveStart';
import { GeneralScreen } from '@/navigation/routes';
import { withBusy } from '@/stores/withBusy';
import { enterWorkspace } from './enterWorkspace';

/** Returns to the open workspace, or to the screen that a launch without the invitation would open. */
export function leaveInvitation(): void {
  const state = navigationRef.getRootState();
  if (state?.routes.some(({ name }) => name === GeneralScreen.solutionStack)) {
    navigationRef.dispatch({ ...StackActions.pop(), target: state.key });
    return;
  }
  void withBusy(async () => {
    try {
      await enterWorkspace();
    } catch (error) {
      openAboveStart(GeneralScreen.auth);
      throw error;
    }
  });
}
