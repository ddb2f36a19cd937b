import axios from 'axios';
import * as v from 'valibot';
import { isAnswerLost } from '@/api/recoveries';
import { readBody } from '@/api/repairs';
import { userAgent } from '@/platform/device';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { settings } from '@/platform/settings';
import type { TokenPair } from './getTokensFromResponse';
import { identityEndpoints } from './identityEndpoints';

const Tokens = v.object({
  AuthenticationResult: v.object({ IdToken: v.string(), RefreshToken: v.string() }),
});
const Challenge = v.looseObject({ ChallengeName: v.string() });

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
      // Names the device among the member's sessions.
      ...(userAgent && { 'User-Agent': userAgent }),
    };
    try {
      // Stringify it here, because the HTTP client does not recognise this content type as JSON.
      const url = identityEndpoints().passwordSignIn;
      const { data } = await axios.post<unknown>(url, JSON.stringify(body), { headers });
      if (v.is(Challenge, data)) return undefined;
      const { IdToken, RefreshToken } = readBody(Tokens, data).AuthenticationResult;
      return { accessToken: IdToken, refreshToken: RefreshToken };
    } catch (error) {
      void ErrorReportingService.captureException(error, {}, {}, 'info');
      if (isAnswerLost(error)) throw error;
      return undefined;
    }
  },
};
