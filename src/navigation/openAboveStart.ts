import type { NavigationState, PartialState } from '@react-navigation/native';
import { navigationRef } from './navigationRef';
import type { ParamsOf } from './RouteParams';
import { GeneralScreen } from './routes';

/** Opens a route with only the start screen below it: nobody goes back to what was open before. */
export function openAboveStart<Name extends string>(name: Name, params?: ParamsOf<Name>): void {
  if (!navigationRef.isReady()) return;
  // The same start screen, not a new one, which would look for its way again.
  const start = navigationRef.getRootState()?.routes.find((route) => route.name === GeneralScreen.root);
  const routes = [...(start ? [start] : []), { name, params }];
  navigationRef.resetRoot({ index: routes.length - 1, routes } as PartialState<NavigationState>);
}
