/** The field names of every sign-in form. */
export const AuthField = { email: 'email', password: 'password' } as const;
export type AuthField = (typeof AuthField)[keyof typeof AuthField];
