import { maybeCompleteAuthSession } from 'expo-web-browser';
import { pageOrigin } from './pageOrigin';

const PATH = '/signed-in';

/** Where the hosted sign-in pages send the member back to: a page of the app in the same small window. */
export const signInReturnAddress = `${pageOrigin}${PATH}`;

/** Whether this page only hands the answer of a sign-in to the window that has opened it, which then closes it. */
export function finishSignInPage(): boolean {
  if (globalThis.location?.pathname !== PATH || !window.opener) return false;
  return maybeCompleteAuthSession().type === 'success';
}
