/** The entry of the secure store with the token of an unfinished sign-up: who reads it can set the password. */
export const tokenKey = 'token-key';
