import type { NavigationState } from '@react-navigation/native';
import { navigationRef } from './navigationRef';
import { GeneralScreen, ModalScreens, MyWorkTaskScreens, RecordScreens } from './routes';

const forms: readonly string[] = [
  GeneralScreen.editRecord,
  RecordScreens.createRecord,
  ModalScreens.myWorkTaskModal,
  MyWorkTaskScreens.description,
];

/** Goes back to a form that was open when the session expired; returns whether there was one. */
export function resumeForm(): boolean {
  const state = navigationRef.getRootState() as NavigationState | undefined;
  const index = state?.routes.findLastIndex(({ name }) => forms.includes(name)) ?? -1;
  if (!state || index < 0) return false;
  navigationRef.resetRoot({ ...state, index, routes: state.routes.slice(0, index + 1) });
  return true;
}
