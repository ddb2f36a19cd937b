import { createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { ParamsArgument, RouteName, RouteParams } from './RouteParams';

/** Ref to the navigation container, for code that runs outside of any screen. */
export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

/** By the key of an open route, how often it was opened with other parameters. */
const reopenings = new Map<string, number>();

/** The React key for the content of a screen that keeps what it was opened for in its state. */
export const getOpeningKey = (routeKey: string) => `${routeKey} ${reopenings.get(routeKey) ?? 0}`;

const getTopRoute = () => navigationRef.getRootState()?.routes.at(-1);

/** Opens a route, or goes back to it when it is already on the stack. */
export function navigate<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<RouteParams[Name]>) {
  if (!navigationRef.isReady()) return;
  // Somebody can press two rows of a list before the first one's sheet covers it. The library then replaces the
  // parameters of that sheet, which would save what it shows in the second one.
  const top = getTopRoute();
  if (params && top?.name === name) reopenings.set(top.key, (reopenings.get(top.key) ?? 0) + 1);
  // Without `pop` the library pushes a second copy of a screen that is already open.
  navigationRef.navigate<string>(name, params, { pop: true });
}

/** Goes back to an open route and merges the given parameters into its own. */
export function returnTo<Name extends RouteName>(name: Name, params: Partial<RouteParams[Name]>) {
  if (navigationRef.isReady()) navigationRef.navigate<string>(name, params, { pop: true, merge: true });
}

/** Nobody can see a screen and press something on it sooner, in milliseconds. */
const SECOND_PRESS = 500;
let pushed = { key: '', at: 0 };

/**
 * Opens a new instance of a route, even when one is already on the stack. A second press before the first one's screen
 * covers it opens nothing: the sheet below would later write its own choice over that of the sheet above.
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
