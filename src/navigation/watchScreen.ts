import { navigationRef } from './navigationRef';

const getRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/**
 * Call this before loading what a screen is to open with. The returned function tells whether the member is still there, and
 * has not gone back or elsewhere in the meantime.
 */
export function watchScreen(): () => boolean {
  const route = getRoute();
  return () => getRoute() === route;
}
