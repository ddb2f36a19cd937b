import { AuthRequest, exchangeCodeAsync } from 'expo-auth-session';
import { signInReturnAddress } from './signInReturn';

interface SignInPage {
  authorizationEndpoint: string;
  tokenEndpoint: string;
  clientId: string;
  scopes: string[];
  extraParams: Record<string, string>;
}

/** The member has closed the page or has refused on it. */
const REFUSED = 'access_denied';

/**
 * Signs in on a page of an identity service, in the system's browser. A code challenge and a checked state keep
 * other apps from using the answer. Gives nothing when the member has turned back.
 */
export async function openSignInPage(
  page: SignInPage,
): Promise<{ idToken: string; refreshToken: string } | undefined> {
  const { authorizationEndpoint, tokenEndpoint, clientId, scopes, extraParams } = page;
  const redirectUri = signInReturnAddress;
  const request = new AuthRequest({ clientId, redirectUri, scopes, extraParams });
  const result = await request.promptAsync({ authorizationEndpoint }, { preferEphemeralSession: true });
  if (result.type === 'error' && result.error?.code !== REFUSED)
    throw result.error ?? new Error('Sign-in has failed');
  if (result.type !== 'success') return undefined;

  const { idToken, refreshToken } = await exchangeCodeAsync(
    {
      clientId,
      redirectUri,
      code: result.params.code ?? '',
      extraParams: { code_verifier: request.codeVerifier ?? '' },
    },
    { tokenEndpoint },
  );
  if (!idToken) throw new Error('The sign-in page has given no token');
  return { idToken, refreshToken: refreshToken ?? '' };
}
