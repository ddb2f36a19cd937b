export { InviteNavigation } from '@/auth/invite/InviteNavigation';
export { PasswordResetNavigation } from '@/auth/password/PasswordResetNavigation';
export { CheckMFA } from '@/auth/sign-in/CheckMFA';
export { SignUpNavigation } from '@/auth/sign-up/SignUpNavigation';
export { LoginSSONavigator } from '@/auth/sso/LoginSSONavigator';
