import { bundle } from './device';

/** The redirect URI of the hosted sign-in pages: the app's own scheme. */
export const signInReturnAddress = `${bundle}://`;

/** Whether this launch only completes a sign-in; on devices the system passes the response to the running app. */
export function finishSignInPage(): boolean {
  return false;
}
