import type { NavigationAction, NavigationState } from '@react-navigation/native';
import { GeneralScreen } from './routes';

/**
 * Signing out or switching the workspace resets all screens, and there is no session left to save with.
 * Following a link resets them too, but only to the start screen.
 */
export function endsSession({ type, payload }: NavigationAction): boolean {
  if (type !== 'RESET') return false;
  const { routes = [] } = (payload ?? {}) as Partial<NavigationState>;
  return routes.at(-1)?.name !== GeneralScreen.root;
}
