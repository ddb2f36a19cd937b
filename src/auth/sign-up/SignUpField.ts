/** The field names of the sign-up and invitation forms. */
export const SignUpField = {
  accountName: 'account-name',
  fistName: 'first-name',
  lastName: 'last-name',
  department: 'department',
  title: 'userTitle',
} as const;
