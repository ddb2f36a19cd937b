import { reloadAppAsync } from 'expo';

/** Restarts the app's JavaScript from scratch. */
export async function restartApp(): Promise<void> {
  await reloadAppAsync();
}
