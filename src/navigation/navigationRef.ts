import { createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { ParamsArgument, RouteName, RouteParams } from './RouteParams';

/** Ref to the navigation container, for code that runs outside of any screen. */
export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

/** Opens a route, or goes back to it when it is already on the stack. */
export function navigate<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<RouteParams[Name]>) {
  // Without `pop` the library pushes a second copy of a screen that is already open.
  if (navigationRef.isReady()) navigationRef.navigate<string>(name, params, { pop: true });
}

/** Goes back to an open route and merges the given parameters into its own. */
export function returnTo<Name extends RouteName>(name: Name, params: Partial<RouteParams[Name]>) {
  if (navigationRef.isReady()) navigationRef.navigate<string>(name, params, { pop: true, merge: true });
}

/** Opens a new instance of a route, even when one is already on the stack. */
export function push<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<RouteParams[Name]>) {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.push(name, params));
}

/** Opens a route in place of the current one, so that going back skips it. */
export function replace<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<RouteParams[Name]>) {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.replace(name, params));
}
