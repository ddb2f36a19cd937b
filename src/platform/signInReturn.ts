import { bundle } from './device';

/** Where the hosted sign-in pages send the member back to: the app's own scheme. */
export const signInReturnAddress = `${bundle}://`;

/** Whether this start of the app only ends a sign-in; on devices the system hands the answer over itself. */
export function finishSignInPage(): boolean {
  return false;
}
