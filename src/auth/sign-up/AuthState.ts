/** What the registration service tells of an invited address. */
export const AuthState = { registered: 'REGISTERED' } as const;
