/** Errors of a sign-in with a provider or single sign-on. */
export const Auth0Error = {
  cancel: 'a0.session.user_cancelled',
  no_emails: 'no-emails-found',
  no_associated_workspace: 'no-associated-workspace',
} as const;
