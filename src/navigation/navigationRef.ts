import { createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { ParamsArgument, RouteName, RouteParams } from './RouteParams';

/** Ref to the navigation container, for code that runs outside of any screen. */
export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

/** How often each open route was opened again with other parameters, by the key of the route. */
const reopenings = new Map<string, number>();

/** The React key for the content of a screen: it changes when the screen is opened again with other parameters. */
export const getOpeningKey = (routeKey: string) => `${routeKey} ${reopenings.get(routeKey) ?? 0}`;

const getTopRoute = () => navigationRef.getRootState()?.routes.at(-1);

/** Opens a route, or goes back to it when it is already on the stack. */
export function navigate<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<RouteParams[Name]>) {
  if (!navigationRef.isReady()) return;
  // Two rows of a list can be pressed before the sheet of the first one covers them. The library then only replaces the
  // parameters of that sheet. Without a new key, its state would still be that of the first row, and be saved in the second.
  const top = getTopRoute();
  if (params && top?.name === name) reopenings.set(top.key, (reopenings.get(top.key) ?? 0) + 1);
  // Without `pop` the library pushes a second copy of a screen that is already open.
  navigationRef.navigate<string>(name, params, { pop: true });
}

/** Goes back to an open route and merges the given parameters into its own. */
export function returnTo<Name extends RouteName>(name: Name, params: Partial<RouteParams[Name]>) {
  if (navigationRef.isReady()) navigationRef.navigate<string>(name, params, { pop: true, merge: true });
}

/** In milliseconds. A press that comes sooner after a screen has opened was meant for the one below. */
const SECOND_PRESS = 500;
let pushed = { key: '', at: 0 };

/**
 * Opens a new instance of a route, even when one is already on the stack. Ignores a double press: of two equal sheets, the
 * lower one would later overwrite what was chosen in the upper one.
 */
export function push<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<RouteParams[Name]>) {
  if (!navigationRef.isReady()) return;
  const top = getTopRoute();
  if (top?.name === name && top.key === pushed.key && Date.now() - pushed.at < SECOND_PRESS) return;
  navigationRef.dispatch(StackActions.push(name, params));
  pushed = { key: getTopRoute()?.key ?? '', at: Date.now() };
}

/** Opens a route in place of the current one, so that going back skips it. */
export function replace<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<RouteParams[Name]>) {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.replace(name, params));
}
