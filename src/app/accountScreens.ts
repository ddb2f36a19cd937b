export { InviteNavigation } from '@/auth/invite/InviteNavigation';
export { PasswordResetNavigation } from '@/auth/password/PasswordResetNavigation';
export { SignUpNavigation } from '@/auth/sign-up/SignUpNavigation';
export { LoginSSONavigator } from '@/auth/sso/LoginSSONavigator';
