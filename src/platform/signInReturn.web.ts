import { maybeCompleteAuthSession } from 'expo-web-browser';
import { pageOrigin } from './pageOrigin';

const PATH = '/signed-in';

/** The redirect URI of the hosted sign-in pages: a page of the app, in the same pop-up window. */
export const signInReturnAddress = `${pageOrigin}${PATH}`;

/**
 * Whether this page is the pop-up of a sign-in: it passes the response to the window that opened it, which closes it.
 */
export function finishSignInPage(): boolean {
  if (globalThis.location?.pathname !== PATH || !window.opener) return false;
  return maybeCompleteAuthSession().type === 'success';
}
