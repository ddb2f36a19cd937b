/**
 * The key in the secure store for the token of an unfinished sign-up. The token is a secret: it allows
 * setting the password.
 */
export const tokenKey = 'token-key';

/** Set while the stored session is that of a provider, and its sign-up is not finished: there is no user yet. */
export const providerSignUpKey = 'provider-sign-up';
