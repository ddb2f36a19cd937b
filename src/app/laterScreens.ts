import { lazyScreens } from './lazyScreens';

/** The ways to an account or to another password. */
export const account = lazyScreens(() => import('./accountScreens'));
/** What opens from the tabs of a workspace. */
export const workspace = lazyScreens(() => import('./workspaceScreens'));

/** Fetches them once the first screen is drawn, so that no press has to wait. One that comes earlier asks again. */
export async function loadLaterScreens(): Promise<void> {
  await Promise.allSettled([account.load(), workspace.load()]);
}
