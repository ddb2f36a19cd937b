import type { DeepLinkParams } from '@/api/deepLinks';
import { loadAccountEntry } from '@/auth/entry/loadAccountEntry';
import { navigationRef } from '@/navigation/navigationRef';
import { GeneralScreen } from '@/navigation/routes';
import { whenIdle } from '@/utils/whenIdle';
import { lazyScreens } from './lazyScreens';

/** The tabs of a workspace, and the list of workspaces. */
export const home = lazyScreens(() => import('./homeScreens'));
/** The sign-up, invitation and password screens. */
export const account = lazyScreens(() => import('./accountScreens'));
/** The screens that open from the tabs of a workspace. */
export const workspace = lazyScreens(() => import('./workspaceScreens'));
/** The sheets whose lists can be reordered. Dragging takes a large library, so the records should not wait for them. */
export const sorting = lazyScreens(() => import('./sortingScreens'));
/** The sheet with a field's settings. It is large, and most members never open it, so it is not preloaded. */
export const fields = lazyScreens(() => import('./fieldScreens'));

/** Preloads what a signed-in member sees first. Screens that have failed to load try again when they open. */
export const preloadHome = () => Promise.allSettled([loadAccountEntry(), home.load()]);

/** The sign-in page of a provider opens in a window of its own, which a browser only allows shortly after the press. */
const preloadSignIn = () => Promise.allSettled([account.load(), import('@/platform/signInPage')]);

/** Whether the screens shown so far only lead to the first real one. */
function isStarting(): boolean {
  const route = navigationRef.getCurrentRoute();
  if (route?.name !== GeneralScreen.progressCircle) return route?.name === GeneralScreen.root;
  // A link leads past the tabs, to screens that have to be loaded first.
  return !(route.params as DeepLinkParams | undefined)?.solutionId;
}

/**
 * Preloads the other screens once the first real one has opened, so that opening them is instant. Earlier they would
 * delay that screen. A screen opened before they have loaded loads them itself.
 */
export function preloadLaterScreens(): () => void {
  const stopWaiting = navigationRef.addListener('state', () => {
    if (isStarting()) return;
    stopWaiting();
    const isSigningIn = navigationRef.getCurrentRoute()?.name === GeneralScreen.auth;
    whenIdle(async () => {
      await preloadHome();
      if (isSigningIn) await preloadSignIn();
      await Promise.allSettled([workspace.load()]);
      await Promise.allSettled([sorting.load()]);
      await preloadSignIn();
    });
  });
  return stopWaiting;
}
