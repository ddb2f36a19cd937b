import { StackActions } from '@react-navigation/native';
import { navigationRef } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';

/** Puts a screen in the place of the whole password stack, so that nobody comes back to it. */
export function replaceStack(isSignedIn: boolean): void {
  const name = isSignedIn ? GeneralScreen.accountList : GeneralScreen.auth;
  navigationRef.dispatch({ ...StackActions.replace(name), target: navigationRef.getRootState()?.key });
}
