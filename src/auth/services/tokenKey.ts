/**
 * The key in the secure store for the token of an unfinished sign-up. The token is a secret: it allows
 * setting the password.
 */
export const tokenKey = 'token-key';
