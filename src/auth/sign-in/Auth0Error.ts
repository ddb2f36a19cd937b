/** Why a sign-in by a provider or by single sign-on came to nothing. */
export const Auth0Error = {
  cancel: 'a0.session.user_cancelled',
  no_emails: 'no-emails-found',
  no_associated_workspace: 'no-associated-workspace',
} as const;
