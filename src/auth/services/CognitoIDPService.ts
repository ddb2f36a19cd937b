import axios, { isAxiosError } from 'axios';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { settings } from '@/platform/settings';
import type { TokenPair } from './getTokensFromResponse';
import { identityEndpoints } from './identityEndpoints';

interface InitiateAuthReply {
  /** Undefined when the service responds with a challenge. */
  AuthenticationResult?: { IdToken: string; RefreshToken: string };
}

export const CognitoIDPService = {
  /**
   * Returns undefined when the credentials were refused; rejects when the service failed or could not be
   * reached.
   */
  async loginWithPassword(email: string, password: string): Promise<TokenPair | undefined> {
    const body = {
      AuthFlow: 'USER_PASSWORD_AUTH',
      ClientId: settings.AWS_USER_POOL_WEB_CLIENT_ID,
      AuthParameters: { USERNAME: email, PASSWORD: password },
    };
    const headers = {
      'Content-Type': 'application/x-amz-json-1.1',
      'X-Amz-Target': 'AWSCognitoIdentityProviderService.InitiateAuth',
    };
    try {
      // Stringify it here, because the HTTP client does not recognise this content type as JSON.
      const url = identityEndpoints().passwordSignIn;
      const { data } = await axios.post<InitiateAuthReply>(url, JSON.stringify(body), { headers });
      if (!data.AuthenticationResult) throw new Error('The sign-in was answered with a challenge');
      const { IdToken, RefreshToken } = data.AuthenticationResult;
      // The client id of an earlier single sign-on would make every token refresh of this session fail.
      AccessTokenProviderImplementation.clearCustomClientId();
      return { accessToken: IdToken, refreshToken: RefreshToken };
    } catch (error) {
      void ErrorReportingService.captureException(error, undefined, undefined, 'info');
      if (isAxiosError(error) && (error.response?.status ?? 500) >= 500) throw error;
      return undefined;
    }
  },
};
