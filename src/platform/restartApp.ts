import { reloadAppAsync } from 'expo';

/** Ends all that runs and starts the app's code anew. */
export async function restartApp(): Promise<void> {
  await reloadAppAsync();
}
