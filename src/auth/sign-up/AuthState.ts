/** The registration service's states of an invited address. */
export const AuthState = { registered: 'REGISTERED' } as const;
