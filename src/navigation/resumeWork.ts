import type { NavigationState } from '@react-navigation/native';
import { navigationRef } from './navigationRef';
import { GeneralScreen, ModalScreens } from './routes';
import { hasUnsavedWork } from './unsavedWork';

/** The member comes back to these, also without unsaved changes. */
const forms: readonly string[] = [GeneralScreen.editRecord, ModalScreens.myWorkTaskModal];

/**
 * The key of the route that was open when the session expired, or the workspace refused the network; undefined if there is
 * nothing to go on with.
 */
let place: string | undefined;

const findPlace = () => navigationRef.getRootState()?.routes.findIndex(({ key }) => key === place) ?? -1;

/** Call this before the screen opens on which the member has to sign in again, or to choose the workspace again. */
export function keepPlace(): void {
  const routes = navigationRef.getRootState()?.routes ?? [];
  const isWorking = hasUnsavedWork() || routes.some(({ name }) => forms.includes(name));
  // The workspace may refuse the network once more while the list of workspaces is open.
  const left = routes.findLast(({ name }) => name !== GeneralScreen.accountList);
  place = isWorking ? left?.key : undefined;
}

/** Whether the member has to sign in or choose the workspace again to go on with unsaved work. */
export function isWorkWaiting(): boolean {
  return place !== undefined && findPlace() >= 0;
}

/**
 * Goes back to where the member was working before that, with everything that was open. Returns whether there was
 * anything.
 */
export function resumeWork(): boolean {
  const state = navigationRef.getRootState() as NavigationState | undefined;
  const index = findPlace();
  place = undefined;
  if (!state || index < 0) return false;
  navigationRef.resetRoot({ ...state, index, routes: state.routes.slice(0, index + 1) });
  return true;
}

/** Closes what is below the sign-in screen, once somebody else has signed in there. */
export function dropWork(): void {
  place = undefined;
  const state = navigationRef.getRootState() as NavigationState | undefined;
  const first = state?.routes.findIndex(({ name }) => name === GeneralScreen.auth) ?? -1;
  if (!state || first < 1) return;
  navigationRef.resetRoot({ ...state, index: state.index - first, routes: state.routes.slice(first) });
}
