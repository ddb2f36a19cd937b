import { runInAction } from 'mobx';
import { clearWorkspaceState } from '@/utils/ofWorkspace';
import { getStores } from './getStores';
import type { Stores } from './stores';

/** Stores without data of a workspace. */
type WithoutWorkspaceData =
  | 'appStore'
  | 'dashboardFooterStore'
  | 'fieldEditorModalStore'
  | 'fieldsRegistryStore'
  // Cleared at sign-out: solutions have unique ids.
  | 'localStorageStore'
  | 'phoneEditorStore'
  | 'solutionCurrentModalStore'
  | 'userPreferencesStore';

/** The compiler requires `forgetWorkspace` in every other store, so that a new one cannot be forgotten. */
type ClearedStores = Record<Exclude<keyof Stores, WithoutWorkspaceData>, { forgetWorkspace(): void }>;

/**
 * Clears the current workspace's data, so that it is not shown in the next workspace or to the next member: that of the
 * stores, and what is registered with `ofWorkspace`. Runs when the workspace changes and at sign-out.
 */
export function forgetWorkspace() {
  const stores: Stores & ClearedStores = getStores();
  // Otherwise pending responses would arrive in the next workspace.
  stores.appStore.abortController?.abort();
  clearWorkspaceState();
  runInAction(() => {
    for (const store of Object.values(stores)) if ('forgetWorkspace' in store) store.forgetWorkspace();
  });
}
