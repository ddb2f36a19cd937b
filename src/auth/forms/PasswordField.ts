/** The field names of every password form. */
export const PasswordField = {
  oldPassword: 'old_password',
  newPassword: 'new_password',
  confirmPassword: 'confirm_password',
} as const;
