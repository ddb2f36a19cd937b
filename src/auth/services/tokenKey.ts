/**
 * The key in the secure store for the token of an unfinished sign-up. The token is a secret: it allows
 * setting the password.
 */
export const tokenKey = 'token-key';

/** The same for a sign-up with a provider, whose session is stored before there is a user. */
export const providerTokenKey = 'provider-token-key';
