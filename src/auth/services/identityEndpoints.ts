import { settings } from '@/platform/settings';

/** The URLs of the identity services: AWS Cognito and Auth0, or a single URL that replaces both. */
export function identityEndpoints() {
  const { identityURL, AWS_REGION, AWS_AUTH_DOMAIN, domain } = settings;
  const hostedPages = identityURL || `https://${AWS_AUTH_DOMAIN}/`;
  return {
    passwordSignIn: identityURL || `https://cognito-idp.${AWS_REGION}.amazonaws.com/`,
    authorization: `${hostedPages}oauth2/authorize`,
    token: `${hostedPages}oauth2/token`,
    revocation: `${hostedPages}oauth2/revoke`,
    auth0Token: `${identityURL || `https://${domain}/`}oauth/token`,
  };
}
