import { StackActions } from '@react-navigation/native';
import { navigationRef } from '@/navigation/navigationRef';
import { openAboveStart } from '@/navigation/openAboveStart';
import { GeneralScreen } from '@/navigation/routes';
import { withBusy } from '@/stores/withBusy';
import { enterWorkspace } from './enterWorkspace';

/** Back to the open workspace, or to wherever a launch without the invitation would lead. */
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
