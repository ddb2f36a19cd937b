import { createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { ParamsOf } from './RouteParams';

/** Ref to the navigation container, for code that runs outside of any screen. */
export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

/** Opens a route, or goes back to it when it is already on the stack. */
export function navigate<Name extends string>(name: Name, params?: ParamsOf<Name>) {
  if (!navigationRef.isReady()) return;
  // Without `pop` the library pushes a second copy of a screen that is already open.
  (navigationRef.navigate as (...options: unknown[]) => void)(name, params, { pop: true });
}

/** Opens a new instance of a route, even when one is already on the stack. */
export function push<Name extends string>(name: Name, params?: ParamsOf<Name>) {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(StackActions.push(name, params));
}
