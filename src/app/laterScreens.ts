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
/** The sheet with a field's settings. It is large, and most members never open it, so it is not preloaded. */
export const fields = lazyScreens(() => import('./fieldScreens'));

/**
 * Preloads these screens once the start screen has made way for the first real one, so that opening them is instant.
 * Earlier they would delay that screen. A screen opened before they have loaded loads them itself.
 */
export function preloadLaterScreens(): () => void {
  const stopWaiting = navigationRef.addListener('state', () => {
    if (navigationRef.getCurrentRoute()?.name === GeneralScreen.root) return;
    stopWaiting();
    whenIdle(async () => {
      await Promise.allSettled([home.load(), loadAccountEntry()]);
      // The sign-in page opens in a window of its own, which a browser only allows shortly after the press.
      await Promise.allSettled([account.load(), import('@/platform/signInPage'), workspace.load()]);
    });
  });
  return stopWaiting;
}
