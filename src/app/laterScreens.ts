import { lazyScreens } from './lazyScreens';

/** The sign-up, invitation and password screens. */
export const account = lazyScreens(() => import('./accountScreens'));
/** The screens that open from the tabs of a workspace. */
export const workspace = lazyScreens(() => import('./workspaceScreens'));
/** The sheet with a field's settings. It is large, and most members never open it, so it is not preloaded. */
export const fields = lazyScreens(() => import('./fieldScreens'));

/**
 * Preloads these screens after the first one has rendered, so that opening them is instant. A screen opened
 * earlier loads them itself.
 */
export async function loadLaterScreens(): Promise<void> {
  await Promise.allSettled([account.load(), workspace.load()]);
}
