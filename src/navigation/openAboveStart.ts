import type { NavigationState, PartialState } from '@react-navigation/native';
import { navigationRef } from './navigationRef';
import type { ParamsArgument, RouteName, RouteParams } from './RouteParams';
import { GeneralScreen } from './routes';

/** Resets the stack to the start screen and this route, so that the member can't go back to what was open before. */
export function openAboveStart<Name extends RouteName>(
  name: Name,
  ...[params]: ParamsArgument<RouteParams[Name]>
): void {
  if (!navigationRef.isReady()) return;
  // Keep the existing start screen: a new one would redirect again.
  const start = navigationRef.getRootState()?.routes.find((route) => route.name === GeneralScreen.root);
  const routes = [...(start ? [start] : []), { name, params }];
  navigationRef.resetRoot({ index: routes.length - 1, routes } as PartialState<NavigationState>);
}
