import type { NavigationState } from '@react-navigation/native';
import { navigationRef } from './navigationRef';
import { GeneralScreen, RecordScreens } from './routes';

const recordForms: readonly string[] = [GeneralScreen.editRecord, RecordScreens.createRecord];

/** Goes back to a record form that was open when the session expired; returns whether there was one. */
export function resumeRecordForm(): boolean {
  const state = navigationRef.getRootState() as NavigationState | undefined;
  const index = state?.routes.findLastIndex(({ name }) => recordForms.includes(name)) ?? -1;
  if (!state || index < 0) return false;
  navigationRef.resetRoot({ ...state, index, routes: state.routes.slice(0, index + 1) });
  return true;
}
